import { selectSettings } from "#core/settings/settings-state.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { isGameEmbedded } from "./game-play-state.ts";

/** Stops the player in a game that must not go on unheard by the server, until the server hears of it again. */
export const guardGameWithoutConnection =
  (isConnected: boolean): AppThunk =>
  (dispatch, getState) => {
    if (isConnected) return dispatch(UiActions.hidePopup("sorvak-disconnected"));
    const { isSorvakConnectionRequiredToPlay } = selectSettings(getState()).application;
    if (isSorvakConnectionRequiredToPlay && isGameEmbedded(getState())) {
      dispatch(UiActions.showPopup("sorvak-disconnected"));
    }
  };
