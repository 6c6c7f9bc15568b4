import { createAction } from "@reduxjs/toolkit";
import type { GameSessionData, GameStartOrigin, TourGoalOfSession } from "./game-session-records.ts";

/** A game session from its start to its end, and the one that the game server still holds open. */
export const GamePlayActions = {
  enter: createAction<{
    gameId: number;
    gameStartOrigin: GameStartOrigin;
    /** The place of the game's card in the lobby's list, from 1. */
    position?: number;
    credits: number;
    /** The day, as "yyyyMMdd". */
    dateString: string;
    gameVersionId: number;
    highrollerLevel: number;
  }>("gamePlay/enter"),
  /** The server has been asked for a session. */
  gameSessionOpened: createAction<{ gameId: number; gameSessionData: GameSessionData }>(
    "gamePlay/gameSessionOpened",
  ),
  /** The server has granted it. */
  sessionParameterReceive: createAction<{
    embedUrl?: string;
    biggestWin?: number | null;
    /** Only in a slot tour. */
    gameSessionParameters?: TourGoalOfSession;
    gameExternalId?: string;
  }>("gamePlay/sessionParameterReceive"),
  enterError: createAction<{ error: unknown }>("gamePlay/enterError"),
  /** The game closes; until the success it is still on the screen. */
  leaveStart: createAction<{ gameId: number }>("gamePlay/leaveStart"),
  leaveSuccess: createAction<{ gameId: number }>("gamePlay/leaveSuccess"),

  /** The game server still holds a session of an earlier time. */
  openGameSessionReceive: createAction<{ gameId: number }>("gamePlay/openGameSessionReceive"),
  openGameSessionShow: createAction<{ gameId: number }>("gamePlay/openGameSessionShow"),
  openGameSessionClose: createAction<{ gameId: number; shouldDisplayInformationPopup: boolean }>(
    "gamePlay/openGameSessionClose",
  ),
};
