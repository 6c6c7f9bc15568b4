/*
 * Keeps the system's answer on tracking in the store. The system properties set it, later readings
 * replace it through appleTrackingStatusUpdate, and the selector hands it to the popup and the
 * thunks.
 */
import { createReducer } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import { systemPropertiesReceive } from "#core/system/system-actions.ts";
import type { TrackingAuthorizationStatus } from "#core/system/system-records.ts";
import { appleTrackingStatusUpdate } from "./apple-tracking-actions.ts";

/** Whether the player lets the app track across apps. */
export interface AppleTrackingState {
  /**
   * Missing until a status has arrived; it then counts neither as undetermined nor as an answer.
   */
  trackingAuthorizationStatus?: TrackingAuthorizationStatus;
}

const initialState: AppleTrackingState = {};

export const selectTrackingAuthorizationStatus = (state: RootState) =>
  state.get("appleTracking").trackingAuthorizationStatus;

export const appleTrackingReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(systemPropertiesReceive, (state, { payload }) => {
      // Properties without a status set it back to undefined.
      state.trackingAuthorizationStatus = payload.properties.trackingAuthorizationStatus;
    })
    .addCase(appleTrackingStatusUpdate, (state, { payload }) => {
      state.trackingAuthorizationStatus = payload.trackingAuthorizationStatus;
    });
});
