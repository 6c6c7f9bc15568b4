/*
 * Puts the popups for deals on show: the hot deal on each of its occasions, special deals with
 * different contents, and the hot deal while it is loading or has failed. All of them are drawn
 * from one state that holds two VIP levels. The deals are made up here and handed in as props, and
 * the controls of the hot deal do nothing.
 */
import { Map } from "immutable";
import { WithState } from "#app/store/store-fixture.tsx";
import type { RootState } from "#core/store/root-state.ts";
import { Specimens } from "#gallery/specimens.tsx";
import type { VipLevelRecord } from "#vip/vip-records.ts";
import { coinpack } from "../shop-fixture.ts";
import type { ActiveSpecialDeal, SpecialDealRecord } from "../shop-records.ts";
import type { DealShopType } from "./deal-shops-thunks.ts";
import { HotDealPopup } from "./hot-deal-popup.tsx";
import SpecialDealPopup from "./special-deal-popup.tsx";

/**
 * Just the keys matter. Through satisfies the compiler asks for an entry here as soon as
 * DealShopType gets a new member.
 */
const occasions = {
  HOT_DEAL: "",
  INSTANT_DEAL: "",
  ARCADE_ROOM_TICKET_DEAL: "",
  HIGHROLLER_BUNDLE_TICKET_DEAL: "",
  TIMED_BONUS_DEAL_FRIENDS: "",
  TIMED_BONUS_DEAL_TIME: "",
  VIP_UPGRADE: "",
} satisfies Record<DealShopType, string>;

const bronze: VipLevelRecord = {
  key: "bronze",
  priority: 1,
  points: 100,
  freeGames: false,
  cashBackPercent: 5,
  timedBonusIntervalMinutes: 45,
  timedBonusMaxFriends: 8,
};
/**
 * Takes its other fields from bronze, so a change there shows here too.
 */
const none: VipLevelRecord = { ...bronze, key: "none", priority: 0, points: 1 };
const withVipLevels = (state: RootState) =>
  state.update("vip", (vip) => vip.set("levels", Map({ none, bronze })));

/**
 * The figures agree with each other: 24,000,000 and 200% more make 72,000,000.
 */
const hotDeal = coinpack("hot", {
  credits: 24_000_000,
  dealCredits: 72_000_000,
  dealDiscount: 200,
  dealTickets: 20,
  vipPoints: 50,
  amount: 4.99,
});
const price = { amount: 4.99, currency: "EUR" };
const ignore = () => {};
const controls = { onAction: ignore, onRetry: ignore, onActionCloseBtn: ignore };

/**
 * Takes the key away instead of setting it to undefined, because DealContent tells a deal for
 * tickets by "credits" not being in it. The single VIP point brings out the singular.
 */
const { credits: _, ...ticketpack } = coinpack("tickets", { dealTickets: 25, vipPoints: 1 });
/**
 * The last one goes beyond a billion, where DealContent changes to its class for long amounts;
 * 1,200,000,000 and 200% more make 3,600,000,000.
 */
const deals = {
  coins: coinpack("coins", { credits: 2_000_000, dealCredits: 5_000_000, dealDiscount: 150 }),
  tickets: ticketpack,
  "own picture": { ...hotDeal, imageUrl: "/pictures/themes/2/shop@2x.webp" },
  both: { ...hotDeal, credits: 1_200_000_000, dealCredits: 3_600_000_000 },
} satisfies Record<string, SpecialDealRecord>;

/**
 * Makes a deal look as if it came from a voucher, with one number serving as both ids. It expires
 * in 86,000,000 ms, a little less than 24 hours, counted from the call and so anew with each
 * rendering.
 */
const open = (deal: SpecialDealRecord, id: number): ActiveSpecialDeal => ({
  ...deal,
  id,
  voucherId: id,
  wasVoucherSeen: true,
  expiresAt: Date.now() + 86_000_000,
});

/**
 * Special deals get their position among the keys as id, from 0 to 3. The last group passes no
 * offer, as there is none to show while loading or after an error.
 */
export default function DealsGallery() {
  return (
    <WithState change={withVipLevels}>
      <Specimens title="Occasions of the hot deal" of={occasions}>
        {(shopType) => (
          <HotDealPopup
            shopType={shopType}
            {...controls}
            initializationStatus="READY"
            offer={{ deal: hotDeal, price }}
          />
        )}
      </Specimens>
      <Specimens title="Deals from vouchers" of={deals}>
        {(name) => (
          <SpecialDealPopup
            popupType="special-deal"
            isInEnterTransition={false}
            specialDeal={open(deals[name], Object.keys(deals).indexOf(name))}
          />
        )}
      </Specimens>
      <Specimens title="Nothing to buy yet, or now" of={{ INITIALIZING: "", ERROR: "" }}>
        {(initializationStatus) => (
          <HotDealPopup shopType="HOT_DEAL" initializationStatus={initializationStatus} {...controls} />
        )}
      </Specimens>
    </WithState>
  );
}
