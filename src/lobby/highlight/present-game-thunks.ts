/** Puts one game before the player's eyes, to be started with one more tap. */
import { HighlightsSlice } from "#chrome/highlights/highlights-state.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import type { GameMode, GameStart } from "#game/session/game-session-records.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { highlightGameShow } from "../state/game-highlight-actions.ts";
import { GameListThunks } from "../state/game-list-thunks.ts";
import { GameSelectors } from "../state/game-selectors.ts";
import { uiLobbyFilterChange } from "../state/ui-lobby-actions.ts";

/** A wish to play a game. Without a mode it is played in the one that the lobby offers. */
export interface GameWish extends Pick<GameStart, "gameId" | "gameStartOrigin"> {
  gameMode?: GameMode;
  /** Shown in place of the game's slogan. */
  message?: string;
}

export interface Presentation extends GameWish {
  /** The lobby points at the game's card, where otherwise a popup shows the game. */
  enforceHighlight?: boolean;
}

/** Does nothing for a game that isn't offered. */
export const presentGame =
  ({
    gameId,
    gameStartOrigin,
    gameMode,
    message,
    enforceHighlight = false,
  }: Presentation): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    await dispatch(GameListThunks.fetchGamesByIds({ gameIds: [gameId] }));
    const state = getState();
    if (!GameSelectors.allGameIds(state).includes(gameId)) return;
    if (GameSelectors.notSupportedGameIds(state).includes(gameId)) {
      dispatch(UiActions.showPopup("game-not-supported", { gameId }));
      return;
    }
    dispatch(
      highlightGameShow({
        gameId,
        message,
        gameMode: gameMode ?? GameSelectors.gameModePerGame(state)[gameId],
        enforceHighlight,
        gameStartOrigin,
      }),
    );
    if (enforceHighlight) {
      // Only among all games does the lobby put the card in front.
      dispatch(uiLobbyFilterChange({ filter: "all" }));
      dispatch(HighlightsSlice.actions.show({ type: "LOBBY_GAME", data: { message, gameId } }));
    }
  };
