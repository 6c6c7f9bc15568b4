/** Short films that players may watch for a reward. The ad network shows them; the server chooses, and pays. */
import type { videoAdsApi } from "#device/video-ads/video-ads-api.ts";
import { type AnswerOf, type Operations, refuse } from "../operation.ts";

let count = 0;

export const videoAdOperations: Operations = {
  "GET v2/video_ads"({ player, query }): AnswerOf<typeof videoAdsApi.fetchVideoAd> {
    if (query.placement !== "timed_bonus") refuse(404);
    count += 1;
    player.videoAdId = count;
    return { videoAd: { id: count, trackingId: `film-${count}`, placementId: "rewardedVideo" } };
  },

  /** Each film counts once, however often the app says so because an answer was lost. */
  "PUT v2/video_ads/:videoAdId/watched"({ world, player, params }) {
    const videoAdId = Number(params.videoAdId);
    if (player.countedVideoAdId === videoAdId) return;
    if (player.videoAdId !== videoAdId) refuse(404);
    player.countedVideoAdId = videoAdId;
    world.bonuses.countVideoAd(player);
  },
};
