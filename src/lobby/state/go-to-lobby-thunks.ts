/** The ways back to the lobby from what lies over a game. */
import type { AppThunk } from "#core/store/root-state.ts";
import { GameSessionThunks } from "#game/session/game-session-thunks.ts";
import { InGameThunks } from "#game/session/in-game/in-game-thunks.ts";
import { overlayHide, popupHide } from "#overlays/ui-actions.ts";
import type { OverlayData, PopupData, UiRequest } from "#overlays/ui-records.ts";
import type { LobbyFilter } from "./lobby-records.ts";
import { LobbyThunks } from "./lobby-thunks.ts";

/** Out of a game whose trouble the popup has told. */
export const goToLobby =
  (popup: UiRequest<PopupData>, options?: { suppressGameOutroBox?: boolean }): AppThunk =>
  (dispatch) => {
    dispatch(popupHide(popup));
    dispatch(GameSessionThunks.leaveAndFetchOpenSession(options));
  };

export const goToLobbyFromOverlay =
  (overlay: UiRequest<OverlayData>, filter?: LobbyFilter): AppThunk =>
  (dispatch) => {
    dispatch(overlayHide(overlay));
    dispatch(InGameThunks.leaveGame());
    if (filter) dispatch(LobbyThunks.changeFilter(filter));
  };
