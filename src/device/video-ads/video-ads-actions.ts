/*
 * Tells the store how the ad network's start and each showing of a film went, and brings back when
 * the last one was seen.
 */
import { createAction } from "@reduxjs/toolkit";

/** `shouldLogError` is false for the quiet attempt at the start of the app. */
interface VideoAdFailure {
  error: unknown;
  shouldLogError: boolean;
}

export const videoAdsLastSeenDateRestore = createAction<{ lastSeenDate: number | undefined }>(
  "VIDEO_ADS_LAST_SEEN_DATE_RESTORE",
);
export const videoAdsInitialized = createAction("VIDEO_ADS_INITIALIZED");
export const videoAdsInitializationFailed = createAction<VideoAdFailure>("VIDEO_ADS_INITIALIZATION_FAILED");
export const videoAdShowStart = createAction("VIDEO_AD_SHOW_START");
/**
 * The time is taken once, as the action is created, so whoever handles it gets the same moment.
 */
export const videoAdShowFinished = createAction("VIDEO_AD_SHOW_FINISHED", () => ({
  payload: { now: Date.now() },
}));
export const videoAdShowError = createAction<VideoAdFailure>("VIDEO_AD_SHOW_ERROR");
