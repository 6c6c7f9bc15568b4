/** Connects the account with one of a sign-in service. The service's overlay leads the player through it. */
import type { UnknownAction } from "@reduxjs/toolkit";
import { PageThunks } from "#accounts/terms/page-thunks.ts";
import type { InboundTask } from "#chrome/inbound/inbound-records.ts";
import { CONNECT_START_DELAY_MS } from "#core/constants.ts";
import { BootupSlice, selectIsBootupComplete } from "#core/start/bootup-state.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { withinDeviceWindow } from "#core/system/device-window-thunks.ts";
import { wait } from "#core/time/wait.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import {
  beginAttempt,
  connectProfile,
  isBeyondRecall,
  isWaitedFor,
  overlayOf,
} from "./connect-flow-thunks.ts";
import * as Profile from "./profiles-actions.ts";
import type { ConnectType } from "./profiles-records.ts";
import { selectConnect } from "./profiles-state.ts";
import { AppleSignIn } from "./sign-in/apple-sign-in.ts";
import { FacebookSdk } from "./sign-in/facebook-sdk.ts";
import { GoogleSignIn } from "./sign-in/google-sign-in.ts";
import { WayBack } from "./way-back.ts";

export type ProviderConnectType = Exclude<ConnectType, "emailConnect">;

interface Provider {
  start(options: { autoConfirmSwitch: boolean }): UnknownAction;
  signIn(): AppThunk<Promise<void>>;
  error(failure: { error: unknown }): UnknownAction;
  /** Whoever doesn't want the account that the sign-in leads to may choose another one next time. */
  signOut?(): Promise<void>;
  abort(): UnknownAction;
}

const providers: Record<ProviderConnectType, Provider> = {
  facebookConnect: {
    start: Profile.facebookSdkLoginStart,
    signIn: () => FacebookSdk.loginWithFacebookSdk,
    error: Profile.facebookSdkLoginError,
    signOut: FacebookSdk.logoutFromFacebook,
    abort: Profile.profileFacebookSwitchConfirmationAbort,
  },
  appleConnect: {
    start: Profile.appleSdkLoginStart,
    signIn: () => async (dispatch) => {
      const { fullName } = await AppleSignIn.loginWithAppleSdk();
      dispatch(Profile.profileAppleNameReceive({ userFirstName: fullName?.givenName || undefined }));
    },
    error: Profile.appleSdkLoginError,
    abort: Profile.profileAppleSwitchConfirmationAbort,
  },
  googleConnect: {
    start: Profile.profileGoogleSdkLoginStart,
    signIn: () => GoogleSignIn.prompt,
    error: Profile.profileGoogleSdkLoginError,
    signOut: GoogleSignIn.logout,
    abort: Profile.profileGoogleSwitchConfirmationAbort,
  },
};

const connectTypes = Object.keys(providers) as ProviderConnectType[];

/** From the sign-in on. Confirmed in advance, one that belongs to another account switches to that without asking. */
export const connect =
  (connectType: ProviderConnectType, autoConfirmSwitch = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { start, signIn, error: fail } = providers[connectType];
    const isWanted = beginAttempt(connectType);
    dispatch(start({ autoConfirmSwitch }));
    try {
      await dispatch(withinDeviceWindow(signIn()));
    } catch (error) {
      if (isWanted(getState())) dispatch(fail({ error }));
      return;
    }
    if (isWanted(getState())) await dispatch(connectProfile(connectType));
  };

const startConnect =
  (connectType: ProviderConnectType) =>
  (autoConfirmSwitch = false, wayBack?: InboundTask): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    await dispatch(PageThunks.showOverlay());
    // A second tap, maybe on another service.
    if (connectTypes.some((type) => isWaitedFor(type)(getState()))) return;
    WayBack.keep(wayBack);
    dispatch(UiActions.showOverlay(overlayOf(connectType)));
    const isWanted = beginAttempt(connectType);
    await wait(CONNECT_START_DELAY_MS);
    if (isWanted(getState())) await dispatch(connect(connectType, autoConfirmSwitch));
  };

export const startAppleConnect = startConnect("appleConnect");
export const startGoogleConnect = startConnect("googleConnect");
export const startFacebookConnect = startConnect("facebookConnect");

/** The player stays with the account that is open. */
export const abortSwitch =
  (connectType: ProviderConnectType): AppThunk =>
  (dispatch) => {
    const { signOut, abort } = providers[connectType];
    signOut?.().catch(() => {});
    dispatch(abort());
  };

/** However the player closes it. */
export const hideConnectOverlay =
  (connectType: ConnectType): AppThunk =>
  (dispatch, getState) => {
    if (isBeyondRecall(connectType)(getState())) return;
    // What covers the login page while it waits goes as well.
    if (!selectIsBootupComplete(getState())) dispatch(BootupSlice.actions.profileLoginError());
    // Facebook would sign the player in as the same one next time.
    const { status } = selectConnect(connectType)(getState());
    const isDeclined = connectType === "facebookConnect" && status === "SWITCH_CONFIRM";
    dispatch(isDeclined ? abortSwitch(connectType) : UiActions.hideOverlay(overlayOf(connectType)));
  };
