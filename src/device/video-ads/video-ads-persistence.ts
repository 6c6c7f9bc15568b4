/*
 * Writes down on the device how the ad network's latest start went and when a film was last
 * finished.
 */
import { actionTable } from "#core/state/action-table.ts";
import { LocalStore } from "#core/storage/local-store.ts";
import type { RootState } from "#core/store/root-state.ts";
import {
  videoAdShowFinished,
  videoAdsInitializationFailed,
  videoAdsInitialized,
} from "./video-ads-actions.ts";

export const videoAdsPersistence = actionTable<RootState>((on) => {
  on(videoAdsInitialized, () => LocalStore.setBoolean("UNITY_ADS_PRIVACY_POLICY_ACCEPTED", true));
  // A failure overwrites an earlier success, so the flag tells only of the latest attempt.
  on(videoAdsInitializationFailed, () => LocalStore.setBoolean("UNITY_ADS_PRIVACY_POLICY_ACCEPTED", false));
  on(videoAdShowFinished, (_, { now }) => LocalStore.setNumber("VIDEO_ADS_LAST_SEEN_DATE", now));
});
