/*
 * Puts the coin shop on show in several states. Small functions each turn one root state into the
 * next: they fill the shelves, add the bonus or make the player a VIP. Each entry of shops lists
 * the functions it needs, and InShop applies them in order to the state that its scene is drawn
 * from.
 */
import { List, Map } from "immutable";
import { WithState } from "#app/store/store-fixture.tsx";
import type { BonusRecord } from "#bonuses/bonus-records.ts";
import type { RootState } from "#core/store/root-state.ts";
import { Scene } from "#gallery/specimens.tsx";
import { Background } from "#ui-kit/frames/background.tsx";
import { withPlayer } from "#ui-kit/player-fixture.ts";
import { TitleBar } from "#ui-kit/title-bars/title-bar.tsx";
import { vipLevelsReceive, vipStatusReceive } from "#vip/vip-actions.ts";
import type { VipLevelRecord } from "#vip/vip-records.ts";
import { vipReducer } from "#vip/vip-state.ts";
import { coinpack } from "../shop-fixture.ts";
import type { CoinpackRecord } from "../shop-records.ts";
import { ShopCoinpackList } from "./shop-coinpack-list.tsx";
import { ShopErrorBox } from "./shop-error-box.tsx";
import { ShopTitle } from "./shop-title.tsx";

type Change = (state: RootState) => RootState;

/**
 * Gives seven packs, the largest first. Credits double from step to step, so index 0 has 250,000
 * and index 6 has 16,000,000; the price of 1.99 brings Math.round(19.9), which is 20 VIP points.
 * What more returns is spread last and so wins over these values.
 */
const packs = (more: (index: number) => Partial<CoinpackRecord>) =>
  [1.99, 4.99, 9.99, 19.99, 34.99, 49.99, 99.99]
    .map((amount, index) =>
      coinpack(`${amount}`, {
        amount,
        credits: 250_000 * 2 ** index,
        vipPoints: Math.round(10 * amount),
        ...more(index),
      }),
    )
    .reverse();

/**
 * Fills two places together: the list of packs, and the prices keyed by identifier. Each price is
 * its pack without the identifier.
 */
const selling =
  (coinpacks: CoinpackRecord[]): Change =>
  (state) =>
    state.update("shop", (shop) =>
      shop
        .set("coinpacks", List(coinpacks))
        .set("prices", Map(coinpacks.map(({ identifier, ...price }) => [identifier, price]))),
    );

const gift: BonusRecord<"shop_timed"> = {
  id: 1,
  type: "shop_timed",
  claimState: "CLAIMABLE",
  credits: 2000,
  secondsRemaining: 0,
  claimableAtDeviceTime: 0,
};
/**
 * Replaces all bonuses by this one. The key 1 is the gift's id, so the two have to change
 * together.
 */
const withGift =
  (change: Partial<typeof gift> = {}): Change =>
  (state) =>
    state.update("bonuses", (bonuses) => bonuses.set("entities", Map([[1, { ...gift, ...change }]])));

const levels = [
  { key: "none", points: 1, priority: 0 },
  { key: "black", points: 0, priority: 1 },
] as VipLevelRecord[];
const status = { vipLevelKey: "black", points: 12_345, nextDowngradeAt: "", nextBonusCredits: 0 } as const;
/**
 * Goes through the real reducer, levels before status, instead of setting the fields by hand.
 */
const asBlackVip: Change = (state) =>
  state.update("vip", (vip) =>
    [vipLevelsReceive({ levels }), vipStatusReceive({ status })].reduce(vipReducer, vip),
  );

/**
 * The waiting bonus can be claimed 3,000,000 ms, or 50 minutes, after this module is loaded, as
 * Date.now() is read just once. The second shop adds no bonus.
 */
const shops: Record<string, Change[]> = {
  usual: [selling(packs(() => ({}))), withGift()],
  "promotion for a legend": [
    selling(packs((index) => ({ dealDiscount: 10 * index, dealCredits: 300_000 * 2 ** index }))),
    withPlayer({ levelId: 1200, credits: 9_876_543_210 }),
    asBlackVip,
  ],
  "billions and tickets": [
    selling(
      packs((index) => ({
        credits: 250_000_000 * 2 ** index,
        dealCredits: 400_000_000 * 2 ** index,
        dealDiscount: 60,
        dealTickets: 10 * index,
      })),
    ),
    withGift({ claimState: "UNCLAIMABLE", claimableAtDeviceTime: Date.now() + 3_000_000 }),
  ],
};

const InShop = ({ changes, isOpen = true }: { changes: Change[]; isOpen?: boolean }) => (
  <Scene>
    <WithState change={(state) => changes.reduce((before, change) => change(before), state)}>
      <Background>
        <TitleBar styleCSS="yellow" currencyType="tickets-and-credits" closeStyleCSS="close-shop-coinpacks">
          <ShopTitle isReady={false} />
        </TitleBar>
        {isOpen ? <ShopCoinpackList /> : <ShopErrorBox onAction={() => {}} />}
      </Background>
    </WithState>
  </Scene>
);

export default function ShopGallery() {
  return (
    <>
      {Object.entries(shops).map(([name, changes]) => (
        <InShop key={name} changes={changes} />
      ))}
      <InShop changes={[withGift()]} isOpen={false} />
    </>
  );
}
