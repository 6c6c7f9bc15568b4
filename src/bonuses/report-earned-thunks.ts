import type { AppThunk } from "#core/store/root-state.ts";
import { EarnedRewards } from "./earned-rewards.ts";

/**
 * The server may be back, and hears what the player has done for a reward meanwhile. The bonus comes by itself then. Of
 * one that is refused after such a time there is nothing to say.
 */
export const reportEarned = (): AppThunk<Promise<void>> => async (dispatch) => {
  for (const deed of EarnedRewards.all()) {
    try {
      if ("voucherId" in deed) {
        const { InAppSurveys } = await import("./surveys/in-app-surveys-thunks.ts");
        await dispatch(InAppSurveys.report(deed));
      } else {
        const { VideoAdService } = await import("#device/video-ads/video-ads-thunks.ts");
        await dispatch(VideoAdService.report(deed));
      }
    } catch {
      // What the server hasn't heard is still kept.
    }
  }
};
