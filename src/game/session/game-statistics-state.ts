/*
 * Keeps the counts of the running game session in one immutable Map, beside records that outlast
 * it. Entering a game clears the session's counts, and spins, wins and server trouble reported by
 * the wrapper then change them step by step. The restore action overwrites three of the lasting
 * fields instead of merging, so it has to come before the first game or spin.
 */
import { createAction } from "@reduxjs/toolkit";
import { List, Map } from "immutable";
import { NUMBER_OF_LAST_PLAYED_GAMES_TO_SAVE } from "#core/constants.ts";
import { immutableReducer } from "#core/state/immutable-reducer.ts";
import type { RootState } from "#core/store/root-state.ts";
import {
  wrapperBonusGameWon,
  wrapperDisconnected,
  wrapperGameInitialized,
  wrapperInactivity,
  wrapperSpin,
  wrapperWaitingForServer,
  wrapperWin,
} from "#game/bridge/wrapper-actions.ts";
import { notifyLeaguePointsGained } from "#teams/league/team-league-actions.ts";
import { GamePlayActions } from "./game-play-actions.ts";
import type { PlayedGame } from "./game-session-records.ts";

/** What happened in the running session, and what was played before it. */
const initialState = Map<{
  /**
   * Entering a game doesn't clear it. A win can raise it, and a biggest win sent with the session
   * parameters replaces it.
   */
  biggestWinOverall: number | undefined;
  biggestSessionWin: number | undefined;
  winSum: number;
  /**
   * Undefined until the session's first win, which keeps "no win yet" apart from a win of 0.
   */
  lastWin: number | undefined;
  /**
   * Set when a bonus game is won, whatever the amount of a single win.
   */
  hadBigWin: boolean;
  /** Counted from the start of the session or from the game's last trouble with its server. */
  spinsUntilWaitingForServer: number;
  hasGainedLeaguePoints: boolean;
  /**
   * Runs on from one session to the next, since entering a game leaves it alone.
   */
  spinsBeforeNewcomerLotteryClaimed: number;
  /** The count of spins before the lottery when the last win came. */
  lastWinAtSpin: number | undefined;
  creditsAtGameSessionStart: number | undefined;
  /** The games entered on each day; days as "yyyyMMdd". */
  gameIdsPerDay: Map<string, List<number>>;
  /** Oldest first. */
  lastPlayedGames: List<PlayedGame>;
}>({
  biggestWinOverall: undefined,
  biggestSessionWin: undefined,
  winSum: 0,
  lastWin: undefined,
  hadBigWin: false,
  spinsUntilWaitingForServer: 0,
  hasGainedLeaguePoints: false,
  spinsBeforeNewcomerLotteryClaimed: 0,
  lastWinAtSpin: undefined,
  creditsAtGameSessionStart: undefined,
  gameIdsPerDay: Map(),
  lastPlayedGames: List(),
});

const selectGameStatistics = (state: RootState) => state.get("gameStatistics");
export const selectLastPlayedGames = (state: RootState) => selectGameStatistics(state).get("lastPlayedGames");
export const selectBiggestWinOverall = (state: RootState) =>
  selectGameStatistics(state).get("biggestWinOverall");
export const selectLastWin = (state: RootState) => selectGameStatistics(state).get("lastWin");

/** What an earlier run of the app has counted. */
export const gameStatisticsRestore = createAction<{
  spinsBeforeNewcomerLotteryClaimed: number;
  lastPlayedGames: readonly PlayedGame[];
  gameIdsPerDay: Readonly<Record<string, readonly number[]>>;
}>("GAME_STATISTICS_RESTORE");

export const gameStatisticsReducer = immutableReducer(initialState, (on) => {
  // Map() converts just the outer object, so each day's array is turned into a List as well. The
  // enter handler relies on that: push on a List returns the new List, on an array it would return
  // a length.
  on(gameStatisticsRestore, (statistics, stored) =>
    statistics
      .set("spinsBeforeNewcomerLotteryClaimed", stored.spinsBeforeNewcomerLotteryClaimed)
      .set("lastPlayedGames", List(stored.lastPlayedGames))
      .set("gameIdsPerDay", Map(stored.gameIdsPerDay).map(List)),
  );

  // A game counts once a day, however often it is entered: 4, 4 and 5 on one day give [4, 5]. A
  // day not seen before starts from an empty List.
  on(GamePlayActions.enter, (statistics, { gameId, credits, dateString }) =>
    statistics
      .set("biggestSessionWin", undefined)
      .set("winSum", 0)
      .set("lastWin", undefined)
      .set("hadBigWin", false)
      .set("spinsUntilWaitingForServer", 0)
      .set("hasGainedLeaguePoints", false)
      .set("creditsAtGameSessionStart", credits)
      .update("gameIdsPerDay", (days) =>
        days.update(dateString, List(), (gameIds) =>
          gameIds.includes(gameId) ? gameIds : gameIds.push(gameId),
        ),
      ),
  );
  // The server's word counts, also when the app remembers a bigger win.
  on(GamePlayActions.sessionParameterReceive, (statistics, { biggestWin }) =>
    biggestWin ? statistics.set("biggestWinOverall", biggestWin) : statistics,
  );
  // The earlier entry of the same game and level is taken out before the new one is pushed, so a
  // game played again moves to the end instead of standing there twice. takeLast then drops the
  // oldest.
  on(wrapperGameInitialized, (statistics, game) =>
    statistics.update("lastPlayedGames", (games) =>
      games
        .filterNot((other) => other.gameId === game.gameId && other.highrollerLevel === game.highrollerLevel)
        .push(game)
        .takeLast(NUMBER_OF_LAST_PLAYED_GAMES_TO_SAVE),
    ),
  );

  // Two counters move together but end apart: the second also falls back to 0 on entering a game
  // and on server trouble.
  on(wrapperSpin, (statistics) =>
    statistics
      .update("spinsBeforeNewcomerLotteryClaimed", (count) => count + 1)
      .update("spinsUntilWaitingForServer", (count) => count + 1),
  );
  // For spin, win 50, spin, spin, win 20 this leaves a sum of 70, a last win of 20, a biggest win
  // of 50 and lastWinAtSpin at 3.
  on(wrapperWin, (statistics, { win }) => {
    // A missing biggest win counts as 0, so a first win of 0 is recorded as 0 and no longer
    // undefined.
    const atLeast = (biggest: number | undefined) => Math.max(biggest ?? 0, win);
    return statistics
      .set("lastWinAtSpin", statistics.get("spinsBeforeNewcomerLotteryClaimed"))
      .update("biggestWinOverall", atLeast)
      .update("biggestSessionWin", atLeast)
      .set("lastWin", win)
      .update("winSum", (sum) => sum + win);
  });
  on(wrapperBonusGameWon, (statistics) => statistics.set("hadBigWin", true));
  on([wrapperDisconnected, wrapperInactivity, wrapperWaitingForServer], (statistics) =>
    statistics.set("spinsUntilWaitingForServer", 0),
  );
  on(notifyLeaguePointsGained, (statistics) => statistics.set("hasGainedLeaguePoints", true));
});
