import { createSlice } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import { GamePlayActions } from "./game-play-actions.ts";
import type { GameSessionData, GameStartOrigin } from "./game-session-records.ts";

export const NO_GAME_ID = -1;

/** The game in play, and the session that the server still holds open. */
export interface GamePlayState {
  /** `NO_GAME_ID` when no game is in play. */
  gameId: number;
  gameStartOrigin?: GameStartOrigin;
  /** The place of the game's card in the lobby's list, from 1. */
  position?: number;
  gameVersionId?: number;
  /** 0 for none. */
  highrollerLevel: number;
  gameSessionData?: GameSessionData;
  /** What the game's frame shows. */
  embedUrl?: string;
  gameExternalId?: string;
  openGameSessionId?: number;
  hasOpenSession: boolean;
  /** The session has won avatars that the player has not been told of. */
  hasAvatarDrops: boolean;
}

const initialState: GamePlayState = {
  gameId: NO_GAME_ID,
  highrollerLevel: 0,
  hasOpenSession: false,
  hasAvatarDrops: false,
};

export const selectGamePlayGameId = (state: RootState) => state.get("gamePlay").gameId;
/** From entering a game until it is left for good. */
export const isGameEmbedded = (state: RootState) => selectGamePlayGameId(state) !== NO_GAME_ID;
export const selectGameSessionData = (state: RootState) => state.get("gamePlay").gameSessionData;
export const selectGameSessionHighrollerLevel = (state: RootState) => state.get("gamePlay").highrollerLevel;
export const selectOpenGameSessionId = (state: RootState) => state.get("gamePlay").openGameSessionId;
export const selectHasAvatarDrops = (state: RootState) => state.get("gamePlay").hasAvatarDrops;
export const selectEmbedUrl = (state: RootState) => state.get("gamePlay").embedUrl;
export const selectGamePlayGameExternalId = (state: RootState) => state.get("gamePlay").gameExternalId;

export const GamePlaySlice = createSlice({
  name: "gamePlay",
  initialState,
  reducers: {},
  extraReducers: (builder) => {
    builder
      .addCase(GamePlayActions.enter, (state, { payload }) => {
        const { gameId, gameStartOrigin, position, gameVersionId, highrollerLevel } = payload;
        Object.assign(state, { gameId, gameStartOrigin, position, gameVersionId, highrollerLevel });
        state.embedUrl = undefined;
      })
      .addCase(GamePlayActions.gameSessionOpened, (state, { payload }) => {
        state.gameSessionData = payload.gameSessionData;
      })
      .addCase(GamePlayActions.sessionParameterReceive, (state, { payload }) => {
        state.embedUrl = payload.embedUrl;
      })
      .addCase(GamePlayActions.leaveSuccess, (state) => {
        state.gameId = NO_GAME_ID;
      });
  },
});
