/*
 * Renders the whole bar once for each sample player, each with a state of its own. A player is a
 * function from state to state, built by nesting smaller changes, so a new sample needs just
 * another entry in the table.
 */
import { Map as ImmutableMap } from "immutable";
import { WithState } from "#app/store/store-fixture.tsx";
import { pictureUrl } from "#assets/pictures/picture-url.ts";
import type { BonusRecord } from "#bonuses/bonus-records.ts";
import { selectSettings } from "#core/settings/settings-state.ts";
import type { RootState } from "#core/store/root-state.ts";
import { withSpecialDeal } from "#shop/shop-fixture.ts";
import { withPlayer, withProgress } from "#ui-kit/player-fixture.ts";
import { TopBar } from "./top-bar.tsx";
import classes from "./top-bar-gallery.module.css";

const gift: BonusRecord<"shop_timed"> = {
  id: 1,
  type: "shop_timed",
  claimState: "CLAIMABLE",
  credits: 1000,
  secondsRemaining: 0,
  claimableAtDeviceTime: 0,
};

/**
 * Turns on what the bar can announce: 3 messages, a shop level, a claimable gift and the
 * highroller switch. The gift is stored under its own id, 1.
 */
const withNews = (state: RootState) =>
  state
    .set("inbox", { badgeCount: 3 })
    .set("shopLevelNotification", { pendingLevelId: 315 })
    .update("bonuses", (bonuses) => bonuses.set("entities", ImmutableMap([[1, gift]])))
    .update("featureFlags", (flags) => ({ ...flags, highrollerLevels: true }));

/**
 * Works on a copy of the settings, so other samples keep theirs. With the minimum level at 1, the
 * level 42 and level 315 players below both meet it.
 */
const withTickets = (tickets: number) => (state: RootState) => {
  const settings = selectSettings(state);
  const slotTour = { ...settings.slotTour, minimumUserLevel: 1 };
  return withPlayer({ tickets })(state).set("settings", { ...settings, slotTour });
};

const withPromotion = (state: RootState) =>
  state.set("shopPromotion", {
    current: { id: 1, key: "fair", type: "", logoBackgroundImageUrl: pictureUrl("shop-booth-browser") },
  });

/**
 * The innermost change runs first: "full of news" gets its level, then credits, then tickets, then
 * the news. The order matters where two changes touch the same part of the state, as withPlayer
 * does twice here, first for the credits and then for the tickets.
 */
const players = {
  newcomer: (state: RootState) => withPlayer({ credits: 12_500 })(withProgress(1, 10)(state)),
  "full of news": (state: RootState) =>
    withNews(withTickets(1250)(withPlayer({ credits: 9_876_543_210 })(withProgress(315, 60)(state)))),
  "deal for coins": (state: RootState) =>
    withTickets(7)(
      withSpecialDeal({ credits: 5 })(withPlayer({ credits: 98_765_432 })(withProgress(42, 95)(state))),
    ),
  "deal for tickets, promotion": (state: RootState) =>
    withSpecialDeal({ dealTickets: 5 })(withPromotion(withProgress(1001, 40)(state))),
  "deal for both": withSpecialDeal({ credits: 5, dealTickets: 5 }),
};

export default function TopBarGallery() {
  return Object.entries(players).map(([name, player]) => (
    <div key={name} className={classes.bar}>
      <WithState change={player}>
        <TopBar />
      </WithState>
    </div>
  ));
}
