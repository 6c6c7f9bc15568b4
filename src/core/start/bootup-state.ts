import { createSlice } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";

/** What the server says of a user it does not let in. */
export interface UserBlockedData {
  supportId?: string;
  /** A date as sent; absent when the block has no end. */
  blockedUntil?: string;
}

/** How far the start of the app has come, and why it went no further. */
export interface BootupState {
  isComplete: boolean;
  errorType?: string;
  userBlockedData?: UserBlockedData;
  shouldShowReloadButton: boolean;
}

const initialState: BootupState = { isComplete: false, shouldShowReloadButton: false };

export const selectIsBootupComplete = (state: RootState) => state.get("bootup").isComplete;
export const selectBootupErrorType = (state: RootState) => state.get("bootup").errorType;
export const selectUserBlockedErrorData = (state: RootState) => state.get("bootup").userBlockedData;

export const BootupSlice = createSlice({ name: "bootup", initialState, reducers: {} });
