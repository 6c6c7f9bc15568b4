import { createSlice } from "@reduxjs/toolkit";
import type {
  AppleProfileRecord,
  EmailProfileRecord,
  FacebookProfileRecord,
  GoogleProfileRecord,
} from "#core/data/player-records.ts";
import type { RootState } from "#core/store/root-state.ts";
import {
  appleSdkLoginStart,
  profileEmailVerificationErrorReset,
  profileEmailVerificationSendError,
  profileEmailVerificationSendStart,
  profileEmailVerificationSendSuccess,
  profileGoogleSdkLoginStart,
  profilesReceive,
} from "./profiles-actions.ts";
import type { AppleConnectRecord, ConnectRecord, EmailConnectRecord } from "./profiles-records.ts";

/** The logins that are connected to the player's account, and those on their way. */
export interface ProfilesState {
  facebookProfile?: FacebookProfileRecord;
  emailProfile?: EmailProfileRecord;
  appleProfile?: AppleProfileRecord;
  googleProfile?: GoogleProfileRecord;
  facebookConnect: ConnectRecord;
  emailConnect: EmailConnectRecord;
  appleConnect: AppleConnectRecord;
  googleConnect: ConnectRecord;
}

const notConnected: ConnectRecord = { status: "LOADING", autoConfirmSwitch: false };

const initialState: ProfilesState = {
  facebookConnect: notConnected,
  emailConnect: notConnected,
  appleConnect: notConnected,
  googleConnect: notConnected,
};

export const hasFacebookProfile = (state: RootState) => state.get("profiles").facebookProfile !== undefined;
export const hasEmailProfile = (state: RootState) => state.get("profiles").emailProfile !== undefined;
export const hasAppleProfile = (state: RootState) => state.get("profiles").appleProfile !== undefined;
export const hasGoogleProfile = (state: RootState) => state.get("profiles").googleProfile !== undefined;

export const selectEmailConnect = (state: RootState) => state.get("profiles").emailConnect;

export const selectFacebookProfileFacebookId = (state: RootState) =>
  state.get("profiles").facebookProfile?.facebookId;

/** The player has not registered yet: without a login of their own, the account lives on this device only. */
export const isGuestAccount = (state: RootState) =>
  !hasFacebookProfile(state) &&
  !hasEmailProfile(state) &&
  !hasAppleProfile(state) &&
  !hasGoogleProfile(state);

export const ProfilesSlice = createSlice({
  name: "profiles",
  initialState,
  reducers: {},
  extraReducers(builder) {
    builder.addCase(profilesReceive, (state, { payload: { profiles } }) => {
      state.facebookProfile = profiles.facebook;
      state.emailProfile = profiles.email;
      state.appleProfile = profiles.apple;
      state.googleProfile = profiles.google;
    });
    builder.addCase(appleSdkLoginStart, ({ appleConnect }, { payload: { autoConfirmSwitch } }) => {
      Object.assign(appleConnect, { status: "LOADING", autoConfirmSwitch });
    });
    builder.addCase(profileGoogleSdkLoginStart, ({ googleConnect }, { payload: { autoConfirmSwitch } }) => {
      Object.assign(googleConnect, { status: "LOADING", autoConfirmSwitch });
    });
    builder.addCase(profileEmailVerificationSendStart, ({ emailConnect }) => {
      emailConnect.status = "LOADING";
      delete emailConnect.secondsRemaining;
    });
    builder.addCase(profileEmailVerificationSendSuccess, ({ emailConnect }, { payload }) => {
      emailConnect.status = "VERIFICATION_SENT";
      emailConnect.verificationEmail = payload.verificationEmail;
      emailConnect.autoConfirmSwitch = payload.autoConfirmSwitch;
    });
    builder.addCase(profileEmailVerificationSendError, ({ emailConnect }, { payload }) => {
      emailConnect.status = payload.errorType;
      emailConnect.verificationEmail = payload.verificationEmail;
      emailConnect.secondsRemaining = payload.secondsRemaining;
    });
    builder.addCase(profileEmailVerificationErrorReset, ({ emailConnect }) => {
      emailConnect.status = "VERIFICATION_SENT";
    });
  },
});
