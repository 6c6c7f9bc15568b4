/** The way into a game, what becomes of its session, and the ways out. */
import type { AppThunk } from "#core/store/root-state.ts";
import { LocalGameInstaller } from "#device/local-games/local-game-installer-thunks.ts";
import { LocalGameSelectors } from "#device/local-games/local-game-selectors.ts";
import { GameSelectors } from "#lobby/state/game-selectors.ts";
import { enter } from "./enter-game-thunks.ts";
import { isGameEmbedded } from "./game-play-state.ts";
import type { GameStart } from "./game-session-records.ts";
import { fetchCurrentGameSessionResumable, leave, leaveAndFetchOpenSession } from "./leave-game-thunks.ts";
import {
  closeResumeableGameSession,
  fetchOpenGameSession,
  handleOpenGameSessionOnAppStart,
} from "./unfinished-session-thunks.ts";

/** Installs the game first if need be; it then starts by itself. */
const kickstart =
  (start: GameStart): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    const isInstalled = LocalGameSelectors.status(getState())[start.gameId] === "AVAILABLE";
    return dispatch(isInstalled ? enter(start) : LocalGameInstaller.installGame(start));
  };

/** Goes on with a session that was left open, here or on another device. */
const resumeOpenGame =
  (gameId: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // A game that was refused a session on its account gives way. It may be the same one.
    if (isGameEmbedded(getState())) await dispatch(leave({ skipGameOutro: true }));
    const gameMode = GameSelectors.gameModePerGame(getState())[gameId] ?? "default";
    await dispatch(kickstart({ gameId, gameStartOrigin: "lobby", gameMode }));
  };

export const GameSessionThunks = {
  kickstart,
  enter,
  leave,
  leaveAndFetchOpenSession,
  resumeOpenGame,
  closeResumeableGameSession,
  fetchOpenGameSession,
  handleOpenGameSessionOnAppStart,
  fetchCurrentGameSessionResumable,
};
