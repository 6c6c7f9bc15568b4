/*
 * Asks the player before deleting screenshots, then deletes them from the device or from the
 * pinwall. The confirming thunk picks the path and passes on its boolean, which the galleries use
 * to decide whether edit mode may end: false stands for a no as well as for a failure. The device
 * path leaves the store alone, while the pinwall path removes the ids whose requests succeeded.
 * Both report a failure through the same popup thunk.
 */
import { ApiClient } from "#core/api/api-client.ts";
import { t } from "#core/i18n/i18n.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { showConfirmDialog } from "#ui-kit/dialogs/dialogs.ts";
import { ScreenshotPlugin } from "./screenshot-plugin.ts";
import { pinwallAnswers } from "./screenshot-thunks.ts";
import { ScreenshotsSlice, selectLocalScreenshots } from "./screenshots-state.ts";

/** Gives whether they go. It may have been a slip. */
export const confirmDeleteScreenshots =
  (isPinwall: boolean, screenshotIds: readonly string[]): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const number = screenshotIds.length > 1 ? "plural" : "singular";
    const [title, message] = isPinwall
      ? ([
          "popups.ScreenshotPinwall.pinwalldelete.header",
          `popups.ScreenshotPinwall.pinwalldelete.body.${number}.likes`,
        ] as const)
      : ([
          `popups.ScreenshotPinwall.localdelete.header.${number}`,
          `popups.ScreenshotPinwall.localdelete.body.${number}`,
        ] as const);
    try {
      await showConfirmDialog(
        t(title),
        t(message),
        t("overlays.preferences.account.profile.removeWarning.confirm.browser"),
        t("popups.ScreenshotPinwall.delete.keep"),
      );
    } catch {
      // A rejected dialog counts as a no: nothing is deleted and no error popup appears.
      return false;
    }
    return dispatch(isPinwall ? unpin(screenshotIds) : deleteFromDevice(screenshotIds));
  };

/** The device tells of each file that is gone, and only then does the gallery forget it. */
const deleteFromDevice =
  (screenshotIds: readonly string[]): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const screenshots = selectLocalScreenshots(getState());
    try {
      // An id without a local record becomes an empty array, which flatMap drops, so the plugin
      // gets existing records only.
      await ScreenshotPlugin.batchDelete(screenshotIds.flatMap((id) => screenshots[id] ?? []));
      return true;
    } catch {
      return dispatch(tellOfFailure(screenshotIds));
    }
  };

const unpin =
  (screenshotIds: readonly string[]): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    // Waits for every request even when one fails, and keeps the answers in the order of the ids,
    // which the filter below relies on.
    const answers = await Promise.allSettled(screenshotIds.map((id) => ApiClient.deleteScreenshot(id)));
    pinwallAnswers.hear();
    const deletedIds = screenshotIds.filter((_, place) => answers[place]?.status === "fulfilled");
    dispatch(ScreenshotsSlice.actions.deleteUploadedScreenshots({ screenshotIds: deletedIds }));
    // With ids 7, 8 and 9, where 8 fails, 7 and 9 leave the store and the result is false. The
    // popup's wording follows the three asked for, not the one that failed.
    return deletedIds.length === screenshotIds.length || dispatch(tellOfFailure(screenshotIds));
  };

const tellOfFailure =
  (screenshotIds: readonly string[]): AppThunk<false> =>
  (dispatch) => {
    dispatch(
      UiActions.showPopup(screenshotIds.length > 1 ? "screenshots-delete-error" : "screenshot-delete-error"),
    );
    return false;
  };
