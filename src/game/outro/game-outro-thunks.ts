/** The game's picture covers the screen while the game closes, and may bring an offer that stays longer. */
import { selectCurrent } from "#chrome/highlights/highlights-state.ts";
import { GAME_OUTRO_MISC_DELAY, GAME_OUTRO_PROMOTION_DELAY } from "#core/constants.ts";
import { selectSettings } from "#core/settings/settings-state.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { isGameEmbedded } from "#game/session/game-play-state.ts";
import {
  gameOutroExecuteBoxAction,
  gameOutroHide,
  gameOutroPromotionUnseenCountReset,
  gameOutroShow,
} from "./game-outro-actions.ts";
import { chooseOutroBox } from "./game-outro-choice.ts";

const show =
  (gameId: number, suppressGameOutroBox: boolean): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const now = Date.now();
    const { gameOutroMiscDelay, gameOutroPromotionDelay } = selectSettings(state).application;
    const hasRoomForBox =
      !suppressGameOutroBox &&
      isGameEmbedded(state) &&
      selectCurrent(state)?.type !== "HIGHROLLER_LOBBY_FILTER";
    dispatch(
      gameOutroShow({
        gameId,
        boxType: hasRoomForBox ? chooseOutroBox(state, now) : undefined,
        gameOutroMiscDelay: gameOutroMiscDelay || GAME_OUTRO_MISC_DELAY,
        gameOutroPromotionDelay: gameOutroPromotionDelay || GAME_OUTRO_PROMOTION_DELAY,
        now,
      }),
    );
  };

const hide = (gameId: number) => gameOutroHide({ gameId });

/** The player has taken the offer. The outro goes with the game, if that is still there. */
const hideAfterLeaveSuccess =
  (gameId: number): AppThunk =>
  (dispatch, getState) =>
    void dispatch(isGameEmbedded(getState()) ? gameOutroExecuteBoxAction() : hide(gameId));

export const GameOutroThunks = {
  show,
  hide,
  hideAfterLeaveSuccess,
  resetPromotionUnseenCount: gameOutroPromotionUnseenCountReset,
};
