import type { AppThunk } from "#core/store/root-state.ts";
import { popup } from "#overlays/shown-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";

/** Leads on from the popup that shows now. A bonus that is still to be collected there waits under the invitation. */
export const showRegisterPopup = (): AppThunk => (dispatch, getState) => {
  dispatch(UiActions.showPopup("profile-connect", { type: "REGISTER" }));
  // What comes before it, such as the thanks for a purchase, has been read.
  if (popup(getState())?.type !== "profile-connect") dispatch(UiActions.hideCurrentPopup());
};
