/*
 * Opens a guest account and then lets the waiting start of the app go on. If the account can't be
 * opened, the error ends the start instead, and loginPagePassed is not called.
 */
import { ErrorHandler } from "#core/errors/error-handler.ts";
import { BootupSlice } from "#core/start/bootup-state.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { LoginFlow } from "./login-flow.ts";
import { loginPagePassed } from "./login-page-passed.ts";

/** The way in for somebody who has no account yet. */
export const playAsGuest = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(BootupSlice.actions.guestLogin());
  try {
    await dispatch(LoginFlow.openGuestAccount());
  } catch (error) {
    dispatch(BootupSlice.actions.profileLoginError());
    dispatch(ErrorHandler.endStart(error));
    return;
  }
  await loginPagePassed();
};
