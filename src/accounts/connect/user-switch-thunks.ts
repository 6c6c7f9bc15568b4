/** Greets the player who has come from another account, or back to one that was to be deleted. */
import type { AppThunk } from "#core/store/root-state.ts";
import { shouldShowUserSwitchSuccess } from "#overlays/ui-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectCurrentUser } from "#profile/current-user-state.ts";

export const showUserSwitchSuccess = (): AppThunk => (dispatch, getState) => {
  const state = getState();
  if (selectCurrentUser(state).reactivated || state.get("uiUserProfile").get("isReactivated")) {
    dispatch(UiActions.showPopup("user-switch-success", { reactivated: true }));
  } else if (shouldShowUserSwitchSuccess(state)) {
    dispatch(UiActions.showPopup("user-switch-success"));
  }
};
