import { createSlice } from "@reduxjs/toolkit";
import { bonusReceive } from "#bonuses/bonus-actions.ts";
import type { RootState } from "#core/store/root-state.ts";
import { GamePlayActions } from "./game-play-actions.ts";
import type { GameMode, GameSessionData, GameStartOrigin } from "./game-session-records.ts";

const NO_GAME_ID = -1;

interface GameInPlay {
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
  /** Names the session in the game server's statistics. */
  gameExternalId?: string;
  /** The session has won avatars that the player has not been told of. */
  hasAvatarDrops: boolean;
  /** The player wants out, and the game still closes. */
  isLeaving: boolean;
}

/** The game in play, and the session that the server still holds open. */
interface GamePlayState extends GameInPlay {
  openGameSessionId?: number;
  hasOpenSession: boolean;
  /** Grows as sessions begin and are closed for good: an answer from before tells nothing of them any more. */
  sessionTurn: number;
}

const noGame: GameInPlay = {
  gameId: NO_GAME_ID,
  highrollerLevel: 0,
  hasAvatarDrops: false,
  isLeaving: false,
};

const initialState: GamePlayState = { ...noGame, hasOpenSession: false, sessionTurn: 0 };

export const selectGamePlayGameId = (state: RootState) => state.get("gamePlay").gameId;
/** From entering a game until it is left for good. */
export const isGameEmbedded = (state: RootState) => selectGamePlayGameId(state) !== NO_GAME_ID;
export const selectGameSessionData = (state: RootState) => state.get("gamePlay").gameSessionData;
/** The tour, contest or room of that mode that the game in play was entered for, also when it is over. */
export const selectPlayedPurposeId = (state: RootState, gameMode: GameMode) => {
  const session = selectGameSessionData(state);
  return session?.gameMode === gameMode ? session.purposeId : undefined;
};
export const selectGameSessionHighrollerLevel = (state: RootState) => state.get("gamePlay").highrollerLevel;
export const selectOpenGameSessionId = (state: RootState) => state.get("gamePlay").openGameSessionId;
export const hasOpenSession = (state: RootState) => state.get("gamePlay").hasOpenSession;
export const selectSessionTurn = (state: RootState) => state.get("gamePlay").sessionTurn;
export const selectHasAvatarDrops = (state: RootState) => state.get("gamePlay").hasAvatarDrops;
export const selectIsLeavingGame = (state: RootState) => state.get("gamePlay").isLeaving;
export const selectEmbedUrl = (state: RootState) => state.get("gamePlay").embedUrl;
export const selectGamePlayGameExternalId = (state: RootState) => state.get("gamePlay").gameExternalId;

/** What the server has said of an open session outlives the games that are played meanwhile. */
const keepOpenSession = ({ openGameSessionId, hasOpenSession, sessionTurn }: GamePlayState) => ({
  openGameSessionId,
  hasOpenSession,
  sessionTurn,
});

export const GamePlaySlice = createSlice({
  name: "gamePlay",
  initialState,
  reducers: {},
  extraReducers: (builder) => {
    builder
      .addCase(GamePlayActions.enter, (state, { payload }) => {
        const { gameId, gameStartOrigin, position, gameVersionId, highrollerLevel } = payload;
        const game = { gameId, gameStartOrigin, position, gameVersionId, highrollerLevel };
        return { ...noGame, ...game, ...keepOpenSession(state) };
      })
      .addCase(GamePlayActions.gameSessionOpened, (state, { payload }) => {
        state.gameSessionData = payload.gameSessionData;
      })
      .addCase(GamePlayActions.sessionParameterReceive, (state, { payload }) => {
        state.embedUrl = payload.embedUrl;
        state.gameExternalId = payload.gameExternalId;
        // The server holds one session for a player: this one.
        closeOpenSession(state);
      })
      .addCase(bonusReceive, (state, { payload: { bonus } }) => {
        const isInPlay = state.gameId !== NO_GAME_ID;
        if (isInPlay && bonus.type === "level_up" && bonus.avatarDropId) state.hasAvatarDrops = true;
      })
      .addCase(GamePlayActions.leaveStart, (state) => {
        state.isLeaving = true;
      })
      .addCase(GamePlayActions.leaveSuccess, (state) => ({ ...noGame, ...keepOpenSession(state) }))

      .addCase(GamePlayActions.openGameSessionReceive, (state, { payload }) => {
        state.openGameSessionId = payload.gameId;
        state.hasOpenSession = true;
      })
      .addCase(GamePlayActions.openGameSessionClose, closeOpenSession);
  },
});

function closeOpenSession(state: GamePlayState) {
  state.openGameSessionId = undefined;
  state.hasOpenSession = false;
  state.sessionTurn += 1;
}
