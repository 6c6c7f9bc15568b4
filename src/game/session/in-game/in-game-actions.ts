/** What the app itself shows over the running game. */
import { createAction } from "@reduxjs/toolkit";
import type { IngameNotification } from "./in-game-records.ts";

/** Celebrates a win that is many times the bet. The steps grow with it. */
export const bigWinShow = createAction<{ step: number; win: number }>("SHOW_BIG_WIN");
/** The next time that the credits run out, the instant deal is offered again. */
export const resetShowInstantDealPopup = createAction("RESET_SHOW_INSTANT_DEAL_POPUP");

/** The player touches the game or what lies around it. The next spin may be on its way. */
export const gameTouch = createAction<{ isTouched: boolean }>("GAME_TOUCH");
export const inGameNotificationsAdd = createAction<{ ingameNotification: IngameNotification }>(
  "IN_GAME_NOTIFICATIONS_ADD",
);
/** The oldest ones are on the screen now. */
export const inGameNotificationsShift = createAction<{ shiftAmount: number }>("IN_GAME_NOTIFICATIONS_SHIFT");
/** The game has waited long enough for its server to let the player go. */
export const waitingForServerShowBackButton = createAction("WAITING_FOR_SERVER_SHOW_BACK_BUTTON");
