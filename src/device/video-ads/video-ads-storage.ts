/*
 * Keeps two things about films across starts: whether the ad network's latest start succeeded, and
 * when a film was last finished. The time returns to the state after the settings, while the flag
 * is read straight from storage.
 */
import { actionTable } from "#core/state/action-table.ts";
import type { FeatureStorage } from "#core/storage/feature-storage.ts";
import { deviceKey, LocalStore, storedKey } from "#core/storage/local-store.ts";
import { isBoolean, isNumber } from "#core/utils/shapes.ts";
import {
  videoAdShowFinished,
  videoAdsInitializationFailed,
  videoAdsInitialized,
  videoAdsLastSeenDateRestore,
} from "./video-ads-actions.ts";

/**
 * Despite its name, this holds the outcome of the network's latest start.
 */
const UNITY_ADS_PRIVACY_POLICY_ACCEPTED = deviceKey("UNITY_ADS_PRIVACY_POLICY_ACCEPTED", isBoolean);
const VIDEO_ADS_LAST_SEEN_DATE = storedKey("VIDEO_ADS_LAST_SEEN_DATE", isNumber);

/** The ad network has started on this device before. */
export const hasVideoAdsStartedBefore = () => LocalStore.getBoolean(UNITY_ADS_PRIVACY_POLICY_ACCEPTED, false);

export const videoAdsStorage: FeatureStorage = {
  afterSettings(dispatch) {
    const lastSeenDate = LocalStore.getNumber(VIDEO_ADS_LAST_SEEN_DATE, undefined);
    if (lastSeenDate) dispatch(videoAdsLastSeenDateRestore({ lastSeenDate }));
  },

  persist: actionTable((on) => {
    on(videoAdsInitialized, () => LocalStore.setBoolean(UNITY_ADS_PRIVACY_POLICY_ACCEPTED, true));
    // After a failure startVideoAdsEarly holds off, until a film the player asks for has started
    // the network again.
    on(videoAdsInitializationFailed, () => LocalStore.setBoolean(UNITY_ADS_PRIVACY_POLICY_ACCEPTED, false));
    on(videoAdShowFinished, (_, { now }) => LocalStore.setNumber(VIDEO_ADS_LAST_SEEN_DATE, now));
  }),
};
