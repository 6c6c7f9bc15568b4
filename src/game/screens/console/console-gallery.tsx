/*
 * Renders the console once for each entry of a table of game moments, under the entry's title. An
 * entry goes through the game fixture into a state change, and the console is wrapped in that
 * state, so a new moment needs no more than a new entry.
 */
import { pictureUrl } from "#assets/pictures/picture-url.ts";
import { WithState } from "#core/store/store-fixture.tsx";
import { withGameInPlay } from "../game-in-play-fixture.ts";
import { ConsoleBranded } from "./console-branded.tsx";
import classes from "./console-gallery.module.css";

/**
 * Meant for the nested brandedUI of a moment, whereas the free games below are spread into the
 * moment itself.
 */
const autoplay = { isAutoPlay: true };
/**
 * Without "as const" the state would widen to string and no longer fit the fixture. An entry can
 * still replace it after the spread, as "free games over" does with "end".
 */
const freeGames = { isInBonusGame: true, freeGamesState: "start" } as const;

/**
 * The type is taken from the fixture's own parameter, so an entry that stops fitting it fails to
 * compile. The 25 base bets of the long list grow by powers of 1.6, rounded and then multiplied by
 * 5: 1, 1.6, 2.56 and 4.1 become 5, 10, 15 and 20.
 */
const moments: Record<string, Parameters<typeof withGameInPlay>[0]> = {
  "before a spin": { backgroundColor: "#b3261e" },
  loading: { gameState: { name: "Loading", loadingProgress: 30 }, bet: undefined },
  spinning: { gameState: { name: "Spinning" }, backgroundColor: "#14508c" },
  "a win": { gameState: { name: "WinShown", winAmount: 124_000 }, backgroundColor: "#14508c" },
  autoplay: { gameState: { name: "Spinning" }, brandedUI: autoplay, backgroundColor: "#5b2a8c" },
  gamble: { gameState: { name: "Gamble", gambleLost: false, winAmount: 8000 }, backgroundColor: "#1f6b3a" },
  "too few credits": { gameState: { name: "NotEnoughCredits" }, credits: 900, backgroundColor: "#7a4b12" },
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
  "choosing a bet": { renderBetSelect: true, backgroundColor: "#14508c" },
  "choosing one of twenty": {
    renderBetSelect: true,
    credits: 300_000,
    bet: 500,
    brandedUI: { baseBets: Array.from({ length: 25 }, (_, index) => Math.round(1.6 ** index) * 5) },
  },
  "a game with its own controls": { version: { uiType: "classic" }, backgroundColor: "#14508c" },
};

export default function ConsoleGallery() {
  return Object.entries(moments).map(([title, moment]) => (
    <div
      key={title}
      className={classes.screen}
      style={{ backgroundImage: `url(${pictureUrl("bg-events")})` }}
    >
      <WithState change={withGameInPlay(moment)}>
        <ConsoleBranded />
      </WithState>
      <h2>{title}</h2>
    </div>
  ));
}
