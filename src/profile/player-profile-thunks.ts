import type { AppThunk } from "#core/store/root-state.ts";
import { overlayShow, popupShow } from "#overlays/ui-actions.ts";
import { selectCurrentUserId } from "./current-user-state.ts";

/** The player's own profile fills the screen, that of others is a popup. */
const show =
  (userId: number): AppThunk =>
  (dispatch, getState) => {
    const isOwn = userId === selectCurrentUserId(getState());
    dispatch((isOwn ? overlayShow : popupShow)({ type: "player-profile", data: { userId } }));
  };

export const PlayerProfileThunks = { show };
