import { createSlice } from "@reduxjs/toolkit";
import type {
  AppleProfileRecord,
  EmailProfileRecord,
  FacebookProfileRecord,
  GoogleProfileRecord,
} from "#core/data/player-records.ts";
import type { RootState } from "#core/store/root-state.ts";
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

export const ProfilesSlice = createSlice({ name: "profiles", initialState, reducers: {} });
