/** One game put before the player's eyes, by a link, a message or a mystery. */
import { createAction } from "@reduxjs/toolkit";
import type { GameMode, GameStartOrigin } from "#game/session/game-session-records.ts";

export const highlightGameShow = createAction<{
  gameId: number;
  message?: string;
  gameMode?: GameMode;
  /** The lobby itself points at the game's card, and no popup offers the game. */
  enforceHighlight: boolean;
  gameStartOrigin?: GameStartOrigin;
}>("HIGHLIGHT_GAME_SHOW");
export const highlightGameHide = createAction("HIGHLIGHT_GAME_HIDE");
