/** What the game in the frame reports. */
import { createAction } from "@reduxjs/toolkit";
import type { PlayedGame } from "#game/session/game-session-records.ts";
import type { GameWrapperError } from "./game-wrapper-errors.ts";

export const wrapperErrorLoading = createAction("WRAPPER_ERROR_LOADING");
export const wrapperErrorResource = createAction("WRAPPER_ERROR_RESOURCE");
export const wrapperErrorUnknown = createAction("WRAPPER_ERROR_UNKNOWN");
export const wrapperError = createAction<{ error: GameWrapperError }>("WRAPPER_ERROR");

export const wrapperWaitingForServer = createAction<{ isWaiting: boolean }>("WRAPPER_WAITING_FOR_SERVER");
export const wrapperDisconnected = createAction("WRAPPER_DISCONNECTED");
export const wrapperInactivity = createAction("WRAPPER_INACTIVITY");

export const wrapperGameInitialized = createAction<PlayedGame>("WRAPPER_GAME_INITIALIZED");

export const wrapperAutoPlay = createAction<{ isAutoPlay: boolean }>("WRAPPER_AUTO_PLAY");
export const wrapperBonusGameWon = createAction<{ shouldPreserveControlsVisibility: boolean }>(
  "WRAPPER_BONUS_GAME_WON",
);
export const wrapperBonusGameEnd = createAction("WRAPPER_BONUS_GAME_END");
export const wrapperOutOfCredits = createAction("WRAPPER_OUT_OF_CREDITS");

/** In milliseconds. */
export const wrapperVibrate = createAction<{ duration: number }>("VIBRATE");
