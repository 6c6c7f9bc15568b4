/*
 * Brings a newly read tracking status into the store; the type admits undefined too.
 */
import { createAction } from "@reduxjs/toolkit";
import type { TrackingAuthorizationStatus } from "#core/system/system-records.ts";

export const appleTrackingStatusUpdate = createAction<{
  trackingAuthorizationStatus: TrackingAuthorizationStatus | undefined;
}>("APPLE_TRACKING_STATUS_UPDATE");
