/*
 * Sends a like, or its withdrawal, and changes the count only once the server has agreed. On
 * failure a popup shows and the count stays.
 */
import { ApiClient } from "#core/api/api-client.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { pictureAnswers } from "../screenshot-thunks.ts";
import { ScreenshotsSlice, selectConsumerScreenshot } from "../screenshots-state.ts";

/** Likes the picture that shows, or takes the like back. */
export const likeScreenshot =
  (isUpvoted: boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const id = selectConsumerScreenshot(getState())?.id;
    if (!id) return;
    try {
      await (isUpvoted ? ApiClient.likeScreenshot : ApiClient.unlikeScreenshot)(id);
      pictureAnswers.hear(id);
      // Read again after the wait. A missing isUpvoted counts as false, so a like that is already
      // counted isn't added twice.
      const shown = selectConsumerScreenshot(getState());
      // Another link may have brought another picture meanwhile.
      if (shown?.id === id && Boolean(shown.isUpvoted) !== isUpvoted)
        dispatch(ScreenshotsSlice.actions.upvoteScreenshotFinished({ isUpvoted }));
    } catch {
      dispatch(UiActions.showPopup("unexpected-error"));
    }
  };
