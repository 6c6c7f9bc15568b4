import { createAction } from "@reduxjs/toolkit";
import type { GameOutroBoxType, GameOutroMiscBoxType } from "./game-outro-records.ts";

/** What an earlier run of the app has shown. */
export const gameOutroRestore = createAction<{
  boxType: GameOutroBoxType | undefined;
  promotionUnseenCount: number;
  miscUnseenCount: number;
  shownMiscBoxTypes: readonly GameOutroMiscBoxType[];
  videoAdsBoxLastSeenDate: number | undefined;
}>("GAME_OUTRO_RESTORE");

export const gameOutroShow = createAction<{
  gameId: number;
  /** What the player is offered on the way out, if anything. */
  boxType?: GameOutroBoxType;
  gameOutroMiscDelay: number;
  gameOutroPromotionDelay: number;
  /** In milliseconds. */
  now: number;
}>("GAME_OUTRO_SHOW");
export const gameOutroHide = createAction<{ gameId: number }>("GAME_OUTRO_HIDE");

/** The player has taken the offer. */
export const gameOutroExecuteBoxAction = createAction("GAME_OUTRO_EXECUTE_BOX_ACTION");

/** The player has been in the shop, and needn't be told of its promotion so soon. */
export const gameOutroPromotionUnseenCountReset = createAction("GAME_OUTRO_PROMOTION_UNSEEN_COUNT_RESET");

/** The system asks the player whether the app may send notifications. */
export const gameOutroNotificationTutorialSubscribeStart = createAction(
  "GAME_OUTRO_NOTIFICATION_TUTORIAL_SUBSCRIBE_START",
);
export const gameOutroNotificationTutorialSubscribeComplete = createAction(
  "GAME_OUTRO_NOTIFICATION_TUTORIAL_SUBSCRIBE_COMPLETE",
);

/** A new level has opened a game. */
export const unlockedGame = createAction<{ unlockedGameId: number }>("UNLOCKED_GAME");
