/*
 * Renders two sample games as a VIP sees them, each in a scene with its own changed store. The
 * sample data depend on each other: the games' identifier must match the key of the price, and
 * their points are measured against the status.
 */
import { Map } from "immutable";
import { WithState } from "#app/store/store-fixture.tsx";
import type { RootState } from "#core/store/root-state.ts";
import { Scene } from "#gallery/specimens.tsx";
import type { GameRecord } from "#lobby/state/game-records.ts";
import { gameOf } from "#lobby/state/lobby-fixture.ts";
import { Background } from "#ui-kit/frames/background.tsx";
import { VerticallyCenteredBox } from "#ui-kit/frames/vertically-centered-box.tsx";
import { vipLevelsReceive, vipStatusReceive } from "#vip/vip-actions.ts";
import type { VipLevelRecord, VipStatusRecord } from "#vip/vip-records.ts";
import { vipReducer } from "#vip/vip-state.ts";
import { PurchasableGame } from "./purchasable-game.tsx";

const pictures = {
  teaserLeftImageUrl: "/pictures/games/18/teaser@4x.webp",
  teaserRightImageUrl: "/pictures/games/18/reels@4x.webp",
};
/**
 * The two differ in what their points do: 80 are more than the 70 that the status below still
 * needs, 1 is not. Both have the identifier "game" and so find the same price, 7.99 EUR.
 */
const games: GameRecord[] = [
  gameOf(1, {
    title: "Doughnut Galaxy",
    identifier: "game",
    minLevelId: 123_456_789,
    vipPoints: 80,
    ...pictures,
  }),
  gameOf(2, { title: "Penguin Tailors", identifier: "game", minLevelId: 1998, vipPoints: 1, ...pictures }),
];

/**
 * The place in the list becomes the priority: none 0, silver 1, platinum 2. The cast lets these
 * three fields stand for a whole record.
 */
const levels = (["none", "silver", "platinum"] as const).map(
  (key, priority) => ({ key, priority, points: 100 }) as VipLevelRecord,
);
/**
 * The 30 points held and the 70 needed add up to the 100 points of a level.
 */
const status: VipStatusRecord = {
  vipLevelKey: "silver",
  points: 30,
  pointsNeeded: 70,
  nextVipLevelKey: "platinum",
  nextDowngradeAt: "",
  nextBonusCredits: 0,
};

/**
 * Runs the real VIP reducer over both actions, levels before status, so that this part of the
 * state has the shape the app gives it. The price is set directly, without an action.
 */
const asVip = (state: RootState) =>
  state
    .update("vip", (vip) =>
      [vipLevelsReceive({ levels }), vipStatusReceive({ status })].reduce(vipReducer, vip),
    )
    .update("shop", (shop) => shop.set("prices", Map([["game", { amount: 7.99, currency: "EUR" }]])));

/** For a VIP whom the first game lifts to the next level. */
export default function GameShopGallery() {
  return games.map((game) => (
    <Scene key={game.id}>
      <WithState change={asVip}>
        <Background styleCSS="brown">
          <VerticallyCenteredBox>
            <PurchasableGame game={game} />
          </VerticallyCenteredBox>
        </Background>
      </WithState>
    </Scene>
  ));
}
