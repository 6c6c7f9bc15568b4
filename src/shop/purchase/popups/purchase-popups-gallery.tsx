/*
 * Draws the purchase popups side by side for a look at their variants. A handful of sample
 * purchases is written into the state as continuable ones, because two of the popups find theirs
 * there by reference. The success popup gets its purchase directly as a prop, and the popups about
 * limits and errors get fixed values.
 */
import { Map } from "immutable";
import { WithState } from "#app/store/store-fixture.tsx";
import type { RootState } from "#core/store/root-state.ts";
import { Specimens } from "#gallery/specimens.tsx";
import { gameOf } from "#lobby/state/lobby-fixture.ts";
import type { PurchaseRecord } from "../../shop-records.ts";
import type { ContinuablePurchase } from "../purchase-records.ts";
import KnownHandledErrorPopup from "./known-handled-error-popup.tsx";
import PurchaseContinuablePopup from "./purchase-continuable-popup.tsx";
import PurchaseExceedsDefaultUnregisteredLimitPopup from "./purchase-exceeds-default-unregistered-limit-popup.tsx";
import PurchaseExceedsLimitPopup from "./purchase-exceeds-limit-popup.tsx";
import PurchaseGooglePlayPopup from "./purchase-google-play-popup.tsx";
import PurchaseSuccessPopup from "./purchase-success-popup.tsx";

/**
 * The given fields come last and replace the defaults: the tickets sample brings 1 point and costs
 * 4.99 in place of 500 and 49.99.
 */
const purchaseOf = (reference: string, what: Partial<PurchaseRecord>): PurchaseRecord => ({
  reference,
  identifier: reference,
  purchasableType: "coinpack",
  userId: 1,
  amount: 49.99,
  currency: "EUR",
  createdAt: "2026-05-04T10:00:00Z",
  vipPoints: 500,
  ...what,
});

const coins = purchaseOf("coins", { credits: 16_000_000 });
const tickets = purchaseOf("tickets", { tickets: 25, vipPoints: 1, amount: 4.99 });
const savings = purchaseOf("savings", { credits: 1_200_000, purchasableType: "piggy_bank" });
const both = purchaseOf("both", { credits: 2_000_000, tickets: 10 });
const game = purchaseOf("game", { purchasableType: "game", gameId: 7 });
/**
 * Each key has to equal the reference of its purchase. The gallery passes the key as
 * purchaseReference, while the state is keyed by the reference, so a mismatch would leave the
 * popup without details.
 */
const purchases = { coins, tickets, both, savings, game };

/**
 * Map is the immutable one imported above, not the built-in. The games in the state are replaced
 * by number 7 alone, the one that the game sample points to, so its card and title can be found.
 */
const withPurchases = (state: RootState) =>
  state
    .update("shop", (shop) =>
      shop.set(
        "continuablePurchases",
        Map(
          Object.values(purchases).map((purchase): [string, ContinuablePurchase] => [
            purchase.reference,
            { purchase, type: "INCOMPLETE", state: "PROVIDER_SUCCESS" },
          ]),
        ),
      ),
    )
    .update("game", (games) => ({
      ...games,
      entities: {
        7: { ...gameOf(7), title: "Captain Teapot", iconSquareUrl: "/pictures/games/2/square@2x.webp" },
      },
    }));

/**
 * The type parameter keeps the exact name of the popup, where a plain string wouldn't match the
 * props of a single popup.
 */
const open = <Type extends string>(popupType: Type) => ({ popupType, isInEnterTransition: false });
const limit = {
  leftToSpend: 3.5,
  limitCurrency: "EUR",
  purchaseInformation: { amount: 49.99, currency: "EUR" },
};
/**
 * It is spread before the props that a sample does set, so those win over the undefined ones.
 */
const unknown = { purchaseReference: undefined, errorMessage: undefined, typeOrOrigin: undefined };

/**
 * The sample for points relies on the coins purchase in the state. The one for support has no
 * reference, so it shows the error without any purchase details.
 */
const others = {
  "for points": <PurchaseGooglePlayPopup {...open("purchase-google-play")} purchaseReference="coins" />,
  "above the limit": <PurchaseExceedsLimitPopup {...open("purchase-exceeds-limit")} {...limit} />,
  "above the limit of guests": (
    <PurchaseExceedsDefaultUnregisteredLimitPopup
      {...open("purchase-exceeds-default-unregistered-limit")}
      {...limit}
    />
  ),
  "the store can't sell": (
    <KnownHandledErrorPopup
      {...open("known-handled-error")}
      errorMessage="Unavailable currency XTS"
      shopType="COINPACKS"
    />
  ),
  "only support can help": (
    <PurchaseContinuablePopup
      {...open("purchase-continuable")}
      {...unknown}
      hasFailed
      errorMessage="The order has no payment"
    />
  ),
};

/**
 * The samples need the prepared state around them, since the popups select from the store while
 * they render.
 */
export default function PurchasePopupsGallery() {
  return (
    <WithState change={withPurchases}>
      <Specimens title="Bought" of={purchases}>
        {(name) => <PurchaseSuccessPopup {...open("purchase-success")} purchase={purchases[name]} />}
      </Specimens>
      <Specimens title="Paid, and not completed" of={purchases}>
        {(name) => (
          <PurchaseContinuablePopup
            {...open("purchase-continuable")}
            {...unknown}
            purchaseReference={name}
            hasFailed={false}
          />
        )}
      </Specimens>
      <Specimens title="Not bought" of={others}>
        {(name) => others[name]}
      </Specimens>
    </WithState>
  );
}
