// @vitest-environment jsdom
import type { Action } from "@reduxjs/toolkit";
import { beforeEach, expect, it } from "vitest";
import { persistenceMiddleware, restoreStoredState } from "#app/lists/stored-values.ts";
import { createAppStore } from "#app/store/store.ts";
import {
  wrapperBonusGameWon,
  wrapperDisconnected,
  wrapperGameInitialized,
  wrapperSpin,
  wrapperWin,
} from "#game/bridge/wrapper-actions.ts";
import { GamePlayActions } from "./game-play-actions.ts";

// startApp restores from localStorage, so counts left by one test would show up in the next.
beforeEach(() => localStorage.clear());

const enter = (gameId: number, dateString: string) =>
  GamePlayActions.enter({
    gameId,
    dateString,
    credits: 900,
    gameStartOrigin: "lobby",
    gameVersionId: 1,
    highrollerLevel: 0,
  });
const initialized = (gameId: number, highrollerLevel = 0) =>
  wrapperGameInitialized({ gameId, highrollerLevel, gameMode: "default" });
const win = (win: number) => wrapperWin({ win });
const spin = wrapperSpin({ totalBet: 10 });
const granted = (biggestWin?: number) => GamePlayActions.sessionParameterReceive({ biggestWin });

/**
 * One call is one run of the app, with a fresh store. Nothing but localStorage passes from one
 * call to the next, which makes a second call a restart.
 */
function startApp(...actions: Action[]) {
  const { dispatch, getState } = createAppStore([persistenceMiddleware]);
  // Comes before the actions, as in the app: restoring later would overwrite the spins, days and
  // games they have counted.
  dispatch(restoreStoredState("beforeFirstScreen"));
  for (const action of actions) dispatch(action);
  return getState().get("gameStatistics").toJS();
}

// The order of actions matters in each row. A biggest win of 0 from the server leaves the 50 in
// place, while 30 replaces it although it is smaller.
it.each([
  { what: "a first win of nothing", actions: [win(0)], counts: { biggestSessionWin: 0, lastWin: 0 } },
  {
    what: "wins",
    actions: [spin, win(50), spin, spin, win(20)],
    counts: { biggestSessionWin: 50, biggestWinOverall: 50, lastWin: 20, winSum: 70, lastWinAtSpin: 3 },
  },
  { what: "no word from the server", actions: [win(50), granted(0)], counts: { biggestWinOverall: 50 } },
  { what: "the server's word", actions: [win(50), granted(30)], counts: { biggestWinOverall: 30 } },
  {
    what: "spins after the game's trouble",
    actions: [spin, spin, wrapperDisconnected(), spin],
    counts: { spinsUntilWaitingForServer: 1, spinsBeforeNewcomerLotteryClaimed: 3 },
  },
  {
    what: "a new session",
    actions: [win(50), spin, wrapperBonusGameWon({ shouldPreserveControlsVisibility: false }), enter(4, "")],
    counts: {
      biggestSessionWin: undefined,
      lastWin: undefined,
      winSum: 0,
      hadBigWin: false,
      biggestWinOverall: 50,
      creditsAtGameSessionStart: 900,
    },
  },
])("counts $what", ({ actions, counts }) => {
  // Compares the named counts alone, so a row may leave out the fields it isn't about.
  expect(startApp(...actions)).toMatchObject(counts);
});

it("remembers the days and the last games, each level of a game on its own, across a restart", () => {
  // Nine other games, 100 to 108, enough to push the early ones out of the list.
  const many = Array.from({ length: 9 }, (_, place) => initialized(100 + place));
  // Game 2 at level 0 and at level 3 are separate entries. The last action puts game 2 at level 0
  // behind 108, and the limit drops what is older than game 100.
  startApp(
    ...[enter(4, "20260101"), enter(4, "20260101"), enter(5, "20260101"), enter(4, "20260102")],
    ...[initialized(1), initialized(2), initialized(2, 3), ...many, initialized(2)],
  );
  // No actions this time, so whatever the state holds was read back from storage.
  const { gameIdsPerDay, lastPlayedGames } = startApp();
  // Game 4 was entered twice on the first day and is kept once, yet it counts anew on the second.
  expect(gameIdsPerDay).toEqual({ 20260101: [4, 5], 20260102: [4] });
  expect(lastPlayedGames.map(({ gameId }) => gameId)).toEqual([...many.map((_, place) => 100 + place), 2]);
});
