import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import { systemIsOffline } from "#core/system/system-actions.ts";

/** What the server says of a user it does not let in. */
export interface UserBlockedData {
  supportId?: string;
  reason?: string;
  /** A date as sent; absent when the block has no end. */
  blockedUntil?: string;
}

/** Why the app could not start. */
export type BootupErrorType =
  | "UPDATE_REQUIRED"
  | "MAINTENANCE"
  | "OVERLOAD"
  | "SERVER_DOWN"
  | "CLIENT_OFFLINE"
  | "USER_BLOCKED"
  | "USER_LOGIN_REQUIRED"
  | "APPLE_PROFILE_INVALID"
  | "SESSION_OVER"
  /** The app is to begin anew, and its page can't be had. */
  | "PAGE_MISSING"
  | "UNEXPECTED";

/** How far the start of the app has come, and why it went no further. */
export interface BootupState {
  isComplete: boolean;
  errorType?: BootupErrorType;
  userBlockedData?: UserBlockedData;
  shouldShowReloadButton: boolean;
  /** The player has a way in, and the login page no other one to offer. */
  isPassingLoginPage: boolean;
}

const initialState: BootupState = {
  isComplete: false,
  shouldShowReloadButton: false,
  isPassingLoginPage: false,
};

export const selectIsBootupComplete = (state: RootState) => state.get("bootup").isComplete;
export const selectBootupErrorType = (state: RootState) => state.get("bootup").errorType;
export const selectUserBlockedErrorData = (state: RootState) => state.get("bootup").userBlockedData;
export const selectIsPassingLoginPage = (state: RootState) => state.get("bootup").isPassingLoginPage;
export const selectShouldShowReloadButton = (state: RootState) => state.get("bootup").shouldShowReloadButton;

const letIn = (state: BootupState) => {
  state.isPassingLoginPage = true;
};

export const BootupSlice = createSlice({
  name: "bootup",
  initialState,
  reducers: {
    start: () => initialState,
    /** The server has let the player in. What ended the session before counts no more. */
    sessionStart: () => {},
    /** The first screen has all that it needs, so that the page of an earlier failure gives way. */
    bootupAfterLoginStart: () => initialState,
    complete: () => ({ ...initialState, isComplete: true }),
    error(state, { payload }: PayloadAction<Pick<BootupState, "errorType" | "userBlockedData">>) {
      state.errorType = payload.errorType;
      state.userBlockedData = payload.userBlockedData;
      state.isPassingLoginPage = false;
    },
    restartDelay: () => ({ ...initialState, errorType: "PAGE_MISSING" as const }),
    showReloadButton(state) {
      state.shouldShowReloadButton = true;
    },

    /** The player logs in from the login page, which stays until the login has worked. Until then it can be called off. */
    profileLogin: () => {},
    profileLoginSuccess: letIn,
    guestLogin: letIn,
    /** It hasn't worked, or was called off. */
    profileLoginError(state) {
      state.isPassingLoginPage = false;
    },
  },
  extraReducers: (builder) =>
    // The device tells of a lost network a moment after the first request has failed for it.
    builder.addCase(systemIsOffline, (state) => {
      if (state.errorType === "SERVER_DOWN") state.errorType = "CLIENT_OFFLINE";
    }),
});
