/** Connects the account with one of a sign-in service. The service's overlay leads the player through it. */
import type { AppThunk } from "#core/store/root-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { appleSdkLoginStart, profileGoogleSdkLoginStart } from "./profiles-actions.ts";

/** Confirmed in advance, a sign-in that belongs to another account switches to that one without asking. */
export const startAppleConnect =
  (autoConfirmSwitch = false): AppThunk =>
  (dispatch) => {
    dispatch(UiActions.showOverlay("apple-connect"));
    dispatch(appleSdkLoginStart({ autoConfirmSwitch }));
  };

export const startGoogleConnect =
  (autoConfirmSwitch = false): AppThunk =>
  (dispatch) => {
    dispatch(UiActions.showOverlay("google-connect"));
    dispatch(profileGoogleSdkLoginStart({ autoConfirmSwitch }));
  };
