/** The game's picture covers the screen while the game closes. */
import { GAME_OUTRO_MISC_DELAY, GAME_OUTRO_PROMOTION_DELAY } from "#core/constants.ts";
import { selectSettings } from "#core/settings/settings-state.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { gameOutroHide, gameOutroShow } from "./game-outro-actions.ts";

/**
 * Sends no `boxType`, so the action carries only the game and its two delays.
 */
const show =
  (gameId: number): AppThunk =>
  (dispatch, getState) => {
    // The settings come first for each delay. `||` makes a missing delay and a delay of 0 both
    // fall back to the constant.
    const { gameOutroMiscDelay, gameOutroPromotionDelay } = selectSettings(getState()).application;
    dispatch(
      gameOutroShow({
        gameId,
        gameOutroMiscDelay: gameOutroMiscDelay || GAME_OUTRO_MISC_DELAY,
        gameOutroPromotionDelay: gameOutroPromotionDelay || GAME_OUTRO_PROMOTION_DELAY,
      }),
    );
  };

/**
 * `show` is a thunk because it reads the settings; `hide` needs no state and returns a plain
 * action.
 */
export const GameOutroThunks = { show, hide: (gameId: number) => gameOutroHide({ gameId }) };
