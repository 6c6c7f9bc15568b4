/*
 * Draws the console and the corners of a game once for each moment of play, with a picture in
 * place of the game. A moment is an argument for `withGameInPlay`; what lies outside the game's
 * state, such as a deal or a tour, comes from `surroundings` under the same title. Both are
 * applied to the state that `WithState` hands over, and the real components draw from the result.
 */
import { WithState } from "#app/store/store-fixture.tsx";
import { pictureUrl } from "#assets/pictures/picture-url.ts";
import type { RootState } from "#core/store/root-state.ts";
import { withSpecialDeal } from "#shop/shop-fixture.ts";
import { ConsoleBranded } from "./console/console-branded.tsx";
import { withGameInPlay } from "./game-in-play-fixture.ts";
import classes from "./in-game-page-gallery.module.css";
import { withExperience, withMission, withTour } from "./indicators/indicators-fixture.ts";
import { SlotToursIndicator } from "./indicators/slot-tours-indicator.tsx";
import { TeamMissionIndicator } from "./indicators/team-mission-indicator.tsx";
import { GameCorners } from "./menu/game-corners.tsx";
import { InGameDrawer } from "./menu/in-game-drawer.tsx";

/**
 * Spread first in both moments of free games, so that "free games over" can put "end" in place of
 * "start".
 */
const freeGames = { isInBonusGame: true, freeGamesState: "start" } as const;

/**
 * The titles are keys, too: `surroundings` is looked up by them, and the drawer is drawn for "the
 * drawer" alone. A title changed here but not there raises no error; the moment just loses its
 * surroundings. In "choosing one of twenty" the bets grow by about 1.6 each: 5, 10, 15, 20, 35 and
 * so on.
 */
const moments: Record<string, Parameters<typeof withGameInPlay>[0]> = {
  "before a spin": { backgroundColor: "#b3261e" },
  loading: { gameState: { name: "Loading", loadingProgress: 30 }, bet: undefined },
  spinning: { gameState: { name: "Spinning" }, backgroundColor: "#14508c" },
  "a win": { gameState: { name: "WinShown", winAmount: 124_000 }, backgroundColor: "#14508c" },
  autoplay: {
    gameState: { name: "Spinning" },
    brandedUI: { isAutoPlay: true },
    backgroundColor: "#5b2a8c",
  },
  gamble: { gameState: { name: "Gamble", gambleLost: false, winAmount: 8000 }, backgroundColor: "#1f6b3a" },
  "a beginner": { levelId: 2 },
  "too few credits": {
    levelId: 3400,
    gameState: { name: "NotEnoughCredits" },
    credits: 900,
    backgroundColor: "#7a4b12",
  },
  "a deal of their own": { backgroundColor: "#14508c" },
  paytable: { gameState: { name: "PaytableShown" }, backgroundColor: "#b3261e" },
  "free games": {
    ...freeGames,
    gameState: { name: "BonusGameWon" },
    brandedUI: { freeSpinsPlayed: 3, freeSpinsWon: 10, freeGamesTotalWin: 34_500 },
  },
  "free games over": {
    ...freeGames,
    freeGamesState: "end",
    brandedUI: { freeSpinsPlayed: 10, freeSpinsWon: 10, uiWin: 84_500 },
  },
  "choosing a bet": { ui: { renderBetSelect: true }, backgroundColor: "#14508c" },
  "choosing one of twenty": {
    ui: { renderBetSelect: true },
    credits: 300_000,
    bet: 500,
    brandedUI: { baseBets: Array.from({ length: 25 }, (_, index) => Math.round(1.6 ** index) * 5) },
  },
  "the menu": { ui: { isMenuShown: true }, brandedUI: { supportsGambling: true } },
  "the drawer": { ui: { isDrawerFoldedOut: true } },
  "a game with its own controls": { version: { uiType: "classic" }, backgroundColor: "#14508c" },
};

/** What the game's own state doesn't tell. */
const surroundings: Record<string, (state: RootState) => RootState> = {
  "a deal of their own": withSpecialDeal({ credits: 5 }),
  "the drawer": (state) => withMission(250)(withTour(70, 2)(withExperience(state))),
};

/**
 * The surroundings go in first and the moment last, so the moment wins where both set the same
 * field. For "the drawer" this matters: `withTour` puts a default game in play itself, and the
 * moment then replaces its wrapper fields. The tour's `gameSessionData` outlasts that, since
 * `withGameInPlay` spreads `gamePlay` and doesn't touch this field.
 */
export default function InGamePageGallery() {
  return Object.entries(moments).map(([title, moment]) => (
    <div
      key={title}
      className={classes.screen}
      style={{ backgroundImage: `url(${pictureUrl("bg-events")})` }}
    >
      <h2>{title}</h2>
      <WithState change={(state) => withGameInPlay(moment)(surroundings[title]?.(state) ?? state)}>
        <ConsoleBranded />
        <GameCorners />
        {title === "the drawer" && (
          <InGameDrawer>
            <SlotToursIndicator />
            <TeamMissionIndicator />
          </InGameDrawer>
        )}
      </WithState>
    </div>
  ));
}
