/** What the game in the frame reports. */
import { createAction } from "@reduxjs/toolkit";
import type { PlayedGame } from "#game/session/game-session-records.ts";
import type { Supplier } from "#lobby/state/game-records.ts";
import type { GameWrapperError } from "./game-wrapper-errors.ts";
import type {
  CoreArea,
  FreeSpins,
  GameConfig,
  GameWrapperEvents,
  SlotAction,
} from "./game-wrapper-records.ts";

// The game loads
export const loadingProgressUpdate = createAction<{ loadingProgress: number }>("LOADING_PROGRESS_UPDATE");
/**
 * notifyGameInitialized fills it from the session. The mode is "default" when there is no session
 * data, and the highroller level is 0 while that feature is off.
 */
export const wrapperGameInitialized = createAction<PlayedGame>("WRAPPER_GAME_INITIALIZED");
export const wrapperConfigReceive = createAction<{ config: GameConfig }>("WRAPPER_CONFIG_RECEIVE");
/**
 * notifyCoreAreaUpdated doesn't dispatch it while the app is paused.
 */
export const wrapperCoreAreaUpdated = createAction<{ coreArea: CoreArea }>("WRAPPER_CORE_AREA_UPDATED");

// A round. `balance` is the player's credits in the app, not the game's.
export const wrapperGameBeforeSpin = createAction<{ balance: number }>("WRAPPER_GAME_BEFORE_SPIN");
/**
 * A spin with a total bet of 0 is reported as well, so reducers can't take the bet to be positive.
 */
export const wrapperSpin = createAction<{ totalBet: number }>("WRAPPER_SPIN");
/**
 * It comes from the WIN event, through notifyWin, which compares the win with the biggest so far
 * before dispatching this. wrapperWinUpdate comes from UI_WIN and skips that comparison.
 */
export const wrapperWin = createAction<{ win: number }>("WRAPPER_WIN");
/** The win that the console shows has changed. */
export const wrapperWinUpdate = createAction<{ win: number }>("WRAPPER_WIN_UPDATE");
/**
 * One action for both directions: true when autoplay starts, false when it ends.
 */
export const wrapperAutoPlay = createAction<{ isAutoPlay: boolean }>("WRAPPER_AUTO_PLAY");
/**
 * notifyOutOfCredits holds it back while a level-up bonus can still bring credits.
 */
export const wrapperOutOfCredits = createAction("WRAPPER_OUT_OF_CREDITS");

// Free games and other bonus games
export const wrapperBonusGameWon = createAction<{ shouldPreserveControlsVisibility: boolean }>(
  "WRAPPER_BONUS_GAME_WON",
);
export const wrapperBonusGameEnd = createAction("WRAPPER_BONUS_GAME_END");
/**
 * The free spins are the payload themselves, not a field of it.
 */
export const wrapperFreeGames = createAction<FreeSpins>("WRAPPER_FREE_GAMES");
export const wrapperTotalFreeGamesWinUpdate = createAction<{ win: number }>(
  "WRAPPER_TOTAL_FREE_GAMES_WIN_UPDATE",
);
/**
 * The type is that of the first argument of the UI_STATE event, so a change to the event shows up
 * here at compile time.
 */
export const wrapperUiStateUpdate = createAction<GameWrapperEvents["UI_STATE"][0]>("WRAPPER_UI_STATE_UPDATE");

// The bet
export const wrapperBet = createAction<{ bet: number; balance: number }>("WRAPPER_BET");
/**
 * For games that count per line these are bets per line, and a total bet needs the multiplier too:
 * 5 per line with a multiplier of 20 is 100.
 */
export const wrapperBaseBetsReceive = createAction<{ bets: number[] }>("WRAPPER_BASE_BETS_RECEIVE");
export const wrapperBetMultiplierReceive = createAction<{ betMultiplier: number }>(
  "WRAPPER_BET_MULTIPLIER_RECEIVE",
);
/**
 * The bets belong to one supplier and one level, so both travel with the entries.
 */
export const betStepsReceive = createAction<{ supplier: Supplier; entries: number[]; levelId: number }>(
  "BET_STEPS_RECEIVE",
);
export const wrapperNewMaxBetSet = createAction<{ maxBet: number }>("WRAPPER_NEW_MAX_BET_SET");
/** Before a level-up changes it: whoever plays the highest bet is asked whether to go on so. */
export const setIsPlayingMaxBet = createAction<{ maxBet: number }>("SET_IS_PLAYING_MAX_BET");

// The gamble
export const wrapperGambleActive = createAction<{ win?: number }>("WRAPPER_GAMBLE_ACTIVE");
/**
 * Neither this nor the loss carries an amount. Only wrapperGambleActive may bring a win.
 */
export const wrapperMaxGambleWon = createAction("WRAPPER_MAX_GAMBLE_WON");
export const wrapperGambleLost = createAction("WRAPPER_GAMBLE_LOST");

// What the game shows, and how it feels
export const wrapperPaytableStatusChanged = createAction<{ isShown: boolean }>(
  "WRAPPER_PAYTABLE_STATUS_CHANGED",
);
export const wrapperGameUiVisibilityUpdate = createAction<{ shouldShowGameUi: boolean }>(
  "WRAPPER_GAME_UI_VISIBILITY_UPDATE",
);
/** In milliseconds. */
export const wrapperVibrate = createAction<{ duration: number }>("VIBRATE");
/**
 * The payload has just the action. A duration, where one was measured, isn't part of it.
 */
export const trackSlotAction = createAction<{ action: SlotAction }>("TRACK_SLOT_ACTION");

// Trouble
export const wrapperWaitingForServer = createAction<{ isWaiting: boolean }>("WRAPPER_WAITING_FOR_SERVER");
/**
 * For a game that had already begun. notifyDisconnected waits six seconds and dispatches it only
 * if the same loss lasts, the player is still in the game and the device is online.
 */
export const wrapperDisconnected = createAction("WRAPPER_DISCONNECTED");
/**
 * notifyInactivity drops it when the player is no longer in a game.
 */
export const wrapperInactivity = createAction("WRAPPER_INACTIVITY");
/**
 * It has two sources: the game's own ERROR_LOADING, and a connection loss that hits a game before
 * it is initialized.
 */
export const wrapperErrorLoading = createAction("WRAPPER_ERROR_LOADING");
export const wrapperErrorResource = createAction("WRAPPER_ERROR_RESOURCE");
export const wrapperErrorUnknown = createAction("WRAPPER_ERROR_UNKNOWN");
/**
 * It carries the error object itself. For Tessaline games that was built with copies of both logs.
 */
export const wrapperError = createAction<{ error: GameWrapperError }>("WRAPPER_ERROR");
