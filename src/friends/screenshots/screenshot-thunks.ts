/*
 * Keeps the player's pinwall in step with the server, pins local screenshots to it and opens those
 * that others have linked. Answers land in the store through the slice's actions, and failures end
 * in a flag or a popup. Both fetching and pinning go through receivePinwall, so they share
 * pinwallAnswers, which decides whether a fetched list may still be taken. pictureAnswers does the
 * same for single pictures, by numeric id, together with the thunk that likes them.
 */
import { ApiClient } from "#core/api/api-client.ts";
import { isApiError } from "#core/api/request.ts";
import { askUntilHeard } from "#core/api/send-until-heard.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { AnswerOrder } from "#core/utils/answer-order.ts";
import { toDataUrl } from "#core/utils/data-url.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { PlayerProfileThunks } from "#profile/player-profile-thunks.ts";
import { mapApiScreenshot } from "../friends-records.ts";
import { ScreenshotPlugin } from "./screenshot-plugin.ts";
import { selectPinned } from "./screenshots-selectors.ts";
import {
  type LocalScreenshotRecord,
  ScreenshotsSlice,
  selectLocalScreenshotById,
} from "./screenshots-state.ts";

const { actions } = ScreenshotsSlice;

/** The player changes the pinwall, too, and the likes of a picture. */
export const pinwallAnswers = new AnswerOrder();
export const pictureAnswers = new AnswerOrder();

/** What hangs on the player's pinwall, and how often it was viewed and liked. */
const receivePinwall = (): AppThunk<Promise<void>> => async (dispatch) => {
  // Must be asked before the request goes out. When takeAnswer says no, the list is dropped and
  // the store stays as it is.
  const takeAnswer = pinwallAnswers.ask();
  const { screenshots } = await ApiClient.fetchScreenshots();
  if (!takeAnswer()) return;
  dispatch(actions.receiveUploadedScreenshots({ screenshots: screenshots.map(mapApiScreenshot) }));
};

const fetchUploadedScreenshots = (): AppThunk<Promise<void>> => async (dispatch) => {
  // Sets the loading flag and clears an earlier failure.
  dispatch(actions.fetchUploadedScreenshotsStarted());
  try {
    await dispatch(receivePinwall());
  } catch {
    // The error itself goes no further: callers get a fulfilled promise, and the pinwall shows the
    // failure by its flag.
    dispatch(actions.fetchUploadedScreenshotsFailed());
  } finally {
    dispatch(actions.fetchUploadedScreenshotsFinished());
  }
};

/** The server may have pinned it already, although its answer was lost. So this can be tried again and again. */
const pin =
  (local: LocalScreenshotRecord): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // Fetches first, so that a picture whose upload arrived without an answer is found by the next
    // line and not uploaded twice.
    await dispatch(receivePinwall());
    if (selectPinned(local)(getState())) return;
    const { gameId, takenAt } = local;
    const picture = await readPicture(local);
    const { screenshot } = await ApiClient.uploadScreenshot({ gameId, takenAt, picture });
    // Comes before the new record is stored, as the pinwall now differs from what a list asked for
    // earlier may hold.
    pinwallAnswers.hear();
    dispatch(actions.receiveUploadedScreenshot({ screenshot: mapApiScreenshot(screenshot) }));
  };

/** Pins a screenshot of this device to the player's pinwall. */
const uploadScreenshot =
  (screenshotId: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const local = selectLocalScreenshotById(screenshotId)(getState());
    // No await lies between this check and the dispatch below, so a second tap already finds
    // isUploading set and ends here.
    if (!local || local.isUploading) return;
    dispatch(actions.uploadLocalScreenshotStarted({ screenshotId }));
    try {
      // Each call starts pin anew, with its fresh look at the pinwall.
      await askUntilHeard(() => dispatch(pin(local)));
    } catch (error) {
      dispatch(explain(error, local));
    } finally {
      // Runs after success and failure alike. Otherwise the picture would count as uploading for
      // the rest of the run, and the check above would refuse it.
      dispatch(actions.uploadLocalScreenshotFinished({ screenshotId }));
    }
  };

/** Another try doesn't help a full pinwall, nor a picture that the browser has thrown away. */
const explain =
  (error: unknown, { id, gameId }: LocalScreenshotRecord): AppThunk =>
  (dispatch, getState) => {
    const isPinwallFull = isApiError(error) && error.serverInfo.type === "limit_reached";
    // The full pinwall goes first. After that the store is read anew, since the record may have
    // been deleted during the upload.
    if (isPinwallFull) dispatch(UiActions.showPopup("screenshot-pinwall-full"));
    else if (!selectLocalScreenshotById(id)(getState()))
      dispatch(UiActions.showPopup("screenshot-unavailable", { gameId }));
    else dispatch(UiActions.showPopup("screenshot-upload-error", { screenshotId: id }));
  };

async function readPicture(screenshot: LocalScreenshotRecord) {
  const url = await ScreenshotPlugin.getScreenshotUrl(screenshot, "full");
  const response = await fetch(url);
  if (!response.ok) throw new Error(`The screenshot ${screenshot.imageName} can't be read`);
  const picture = await response.blob();
  // The blob holds the bytes by now, so the address can go. Revoked before the fetch, it would
  // lead nowhere.
  URL.revokeObjectURL(url);
  return toDataUrl(picture);
}

/** The player has opened the link to somebody's screenshot. */
const showScreenshotForConsumer =
  (screenshotId: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    // The id comes as text but is counted as a number, \"12\" as 12, to match the id that
    // likeScreenshot hands to hear.
    const takeAnswer = pictureAnswers.ask(Number(screenshotId));
    try {
      const { screenshot, gameId } = await ApiClient.fetchScreenshot(screenshotId);
      if (!takeAnswer()) return;
      // A deleted picture is a regular answer and no error: its gameId still comes and goes to the
      // popup.
      if (!screenshot) {
        dispatch(UiActions.showPopup("screenshot-unavailable", { gameId }));
        return;
      }
      dispatch(actions.receiveConsumerScreenshot({ screenshot: mapApiScreenshot(screenshot) }));
      dispatch(UiActions.showOverlay("screenshot-view-consumer"));
    } catch {
      dispatch(UiActions.showPopup("unexpected-error"));
    }
  };

/** The pinwall is a part of the player's own profile. */
const openPinwallTabOfScreenshotGallery = (): AppThunk => (dispatch) => {
  // Not awaited: the overlay opens at once, with the loading flag already set.
  dispatch(fetchUploadedScreenshots());
  dispatch(PlayerProfileThunks.showOverlay("screenshot_gallery"));
  dispatch(UiActions.changeNavigationTab({ target: "screenshotGallery", tab: "pinwall" }));
};

export const ScreenshotThunks = {
  fetchUploadedScreenshots,
  uploadScreenshot,
  showScreenshotForConsumer,
  openPinwallTabOfScreenshotGallery,
};
