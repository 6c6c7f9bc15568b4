import type { AppThunk } from "#core/store/root-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";

/** Puts the invitation to register in the place of the popup that shows now. */
export const showRegisterPopup = (): AppThunk => (dispatch) => {
  dispatch(UiActions.hideCurrentPopup());
  dispatch(UiActions.showPopup("profile-connect", { type: "REGISTER" }));
};
