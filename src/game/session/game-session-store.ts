/** What the device remembers of the game in play, for the case that the app ends before the game does. */
import { ApiClient } from "#core/api/api-client.ts";
import { GAME_LAST_ACTION_SAVE_INTERVAL_MS, TIME_TO_SHOW_OPEN_GAME_SESSION } from "#core/constants.ts";
import { selectSettings } from "#core/settings/settings-state.ts";
import { LocalStore, storedKey } from "#core/storage/local-store.ts";
import type { RootState } from "#core/store/root-state.ts";
import { isNumber } from "#core/utils/shapes.ts";

export const GAME_LAST_ENTERED = storedKey("GAME_LAST_ENTERED", isNumber);
/** On the server's clock. */
export const GAME_TIME_OF_LAST_ACTION = storedKey("GAME_TIME_OF_LAST_ACTION", isNumber);

const MINUTE_MS = 60_000;

let hasJustStoredTime = false;

/** In milliseconds; infinite when nothing has been played. */
const timeSinceLastAction = () =>
  ApiClient.getServerDate() - LocalStore.getNumber(GAME_TIME_OF_LAST_ACTION, Number.NEGATIVE_INFINITY);

export const GameSessionStore = {
  storeLastEnteredGame: (gameId: number) => LocalStore.setNumber(GAME_LAST_ENTERED, gameId),

  /** With every spin; they come too fast to write each of them. */
  storeTimeOfLastAction() {
    if (hasJustStoredTime) return;
    hasJustStoredTime = true;
    setTimeout(() => {
      hasJustStoredTime = false;
    }, GAME_LAST_ACTION_SAVE_INTERVAL_MS);
    LocalStore.setNumber(GAME_TIME_OF_LAST_ACTION, ApiClient.getServerDate());
  },

  clearGameSessionRecord() {
    LocalStore.removeKey(GAME_LAST_ENTERED);
    LocalStore.removeKey(GAME_TIME_OF_LAST_ACTION);
  },

  timeSinceLastAction,

  /** The game that the last run of the app ended in, if that isn't long ago. */
  selectResumableLastEnteredGameId(state: RootState) {
    const { gameSessionReminderDuration } = selectSettings(state).application;
    const minutes = gameSessionReminderDuration ?? TIME_TO_SHOW_OPEN_GAME_SESSION;
    if (timeSinceLastAction() >= minutes * MINUTE_MS) return undefined;
    return LocalStore.getNumber(GAME_LAST_ENTERED, undefined);
  },
};
