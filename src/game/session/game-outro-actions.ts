import { createAction } from "@reduxjs/toolkit";
import type { GameOutroBoxType } from "./game-session-records.ts";

export const gameOutroShow = createAction<{
  gameId: number;
  /** What the player is offered on the way out, if anything. */
  boxType?: GameOutroBoxType;
  gameOutroMiscDelay: number;
  gameOutroPromotionDelay: number;
}>("GAME_OUTRO_SHOW");
export const gameOutroHide = createAction<{ gameId: number }>("GAME_OUTRO_HIDE");
