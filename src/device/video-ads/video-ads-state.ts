import { createReducer } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import {
  videoAdShowError,
  videoAdShowFinished,
  videoAdShowStart,
  videoAdsInitializationFailed,
  videoAdsInitialized,
  videoAdsLastSeenDateRestore,
} from "./video-ads-actions.ts";

export interface VideoAdsState {
  /** The ad network is ready. */
  isInitialized: boolean;
  isShowing: boolean;
  /** When the last ad was watched to its end, in milliseconds. */
  lastSeenDate?: number;
}

const initialState: VideoAdsState = { isInitialized: false, isShowing: false };

/** The player is about to see a film, sees it, or is about to be rewarded for it. */
export const selectIsVideoAdShowing = (state: RootState) => state.get("videoAds").isShowing;

export const videoAdsReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(videoAdsLastSeenDateRestore, (state, { payload }) => {
      state.lastSeenDate = payload.lastSeenDate;
    })
    .addCase(videoAdsInitialized, (state) => {
      state.isInitialized = true;
    })
    .addCase(videoAdsInitializationFailed, (state) => {
      state.isInitialized = false;
      state.isShowing = false;
    })
    .addCase(videoAdShowStart, (state) => {
      state.isShowing = true;
    })
    .addCase(videoAdShowFinished, (state, { payload }) => {
      state.isShowing = false;
      state.lastSeenDate = payload.now;
    })
    .addCase(videoAdShowError, (state) => {
      state.isShowing = false;
    });
});
