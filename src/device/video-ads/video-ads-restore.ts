/*
 * Brings the time of the last finished film back into the state; where none is stored, nothing is
 * dispatched.
 */
import type { Restore } from "#core/start/restore.ts";
import { LocalStore } from "#core/storage/local-store.ts";
import { videoAdsLastSeenDateRestore } from "./video-ads-actions.ts";

export const videoAdsRestore: Restore = {
  afterSettings(dispatch) {
    const lastSeenDate = LocalStore.getNumber("VIDEO_ADS_LAST_SEEN_DATE", undefined);
    if (lastSeenDate) dispatch(videoAdsLastSeenDateRestore({ lastSeenDate }));
  },
};
