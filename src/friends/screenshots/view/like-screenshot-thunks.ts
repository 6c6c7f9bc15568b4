import { ApiClient } from "#core/api/api-client.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { asOneWish } from "#core/utils/one-wish.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { pictureAnswers } from "../screenshot-thunks.ts";
import { ScreenshotsSlice, selectConsumerScreenshot } from "../screenshots-state.ts";

/** Likes the picture that shows, or takes the like back. */
export const toggleLike = (): AppThunk<Promise<void>> =>
  asOneWish("like screenshot", async (dispatch, getState) => {
    const screenshot = selectConsumerScreenshot(getState());
    if (!screenshot) return;
    const isUpvoted = !screenshot.isUpvoted;
    try {
      await (isUpvoted ? ApiClient.likeScreenshot : ApiClient.unlikeScreenshot)(screenshot.id);
      pictureAnswers.hear(screenshot.id);
      // Another link may have brought another picture meanwhile.
      if (selectConsumerScreenshot(getState())?.id === screenshot.id)
        dispatch(ScreenshotsSlice.actions.upvoteScreenshotFinished({ isUpvoted }));
    } catch {
      dispatch(UiActions.showPopup("unexpected-error"));
    }
  });
