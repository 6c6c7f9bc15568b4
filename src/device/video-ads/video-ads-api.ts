import { path, sendRequest } from "#core/api/request.ts";
import { sendOnce } from "#core/api/send-until-heard.ts";
import { isRecordOf } from "#core/utils/shapes.ts";
import type { VideoAdRecord } from "./video-ad-records.ts";

export const videoAdsApi = {
  /** The film that the player gets to see there. */
  fetchVideoAd: (placement: string, userDeviceId: number | undefined) =>
    sendRequest(
      "GET",
      path`v2/video_ads`,
      { placement, userDeviceId },
      { videoAd: isRecordOf<VideoAdRecord> },
    ),

  /** Brings the player what was promised for it. */
  setVideoAdToWatched: (videoAdId: number) => sendOnce("PUT", path`v2/video_ads/${videoAdId}/watched`),
};
