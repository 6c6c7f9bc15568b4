import { createAction } from "@reduxjs/toolkit";

/** Which campaign has brought the player here. */
export interface TrackingParameters {
  utm_source?: string;
  utm_medium?: string;
  utm_campaign?: string;
}

export const openUrlTrackingParametersSave = createAction<{ trackingParameters: TrackingParameters }>(
  "OPEN_URL_TRACKING_PARAMETERS_SAVE",
);
