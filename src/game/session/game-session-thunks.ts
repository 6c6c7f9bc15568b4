/** The way into a game, what becomes of its session, and the ways out. */
import type { AppThunk } from "#core/store/root-state.ts";
import { LocalGameInstaller } from "#device/local-games/local-game-installer-thunks.ts";
import { LocalGameSelectors } from "#device/local-games/local-game-selectors.ts";
import { enter } from "./enter-game-thunks.ts";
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

export const GameSessionThunks = {
  kickstart,
  enter,
  leave,
  leaveAndFetchOpenSession,
  closeResumeableGameSession,
  fetchOpenGameSession,
  handleOpenGameSessionOnAppStart,
  fetchCurrentGameSessionResumable,
};
