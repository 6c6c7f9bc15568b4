import { ApiClient } from "#core/api/api-client.ts";
import { isApiError } from "#core/api/request.ts";
import { mapApiScreenshot } from "#core/data/friend-records.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { PlayerProfileThunks } from "#profile/player-profile-thunks.ts";
import { ScreenshotPlugin } from "./screenshot-plugin.ts";
import { ScreenshotsSlice, selectLocalScreenshotById } from "./screenshots-state.ts";

const { uploadLocalScreenshotStarted, uploadLocalScreenshotFinished, receiveUploadedScreenshot } =
  ScreenshotsSlice.actions;

/** Pins a screenshot of this device to the player's pinwall. */
const uploadScreenshot =
  (screenshotId: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const local = selectLocalScreenshotById(screenshotId)(getState());
    if (!local) return;
    dispatch(uploadLocalScreenshotStarted({ screenshotId }));
    try {
      const { gameId, takenAt, imageName } = local;
      const picture = await readPicture(imageName);
      const { screenshot } = await ApiClient.uploadScreenshot({ gameId, takenAt, picture });
      dispatch(receiveUploadedScreenshot({ screenshot: mapApiScreenshot(screenshot) }));
    } catch (error) {
      const isPinwallFull = isApiError(error) && error.serverInfo.type === "limit_reached";
      dispatch(
        isPinwallFull
          ? UiActions.showPopup("screenshot-pinwall-full")
          : UiActions.showPopup("screenshot-upload-error", { screenshotId }),
      );
    }
    dispatch(uploadLocalScreenshotFinished({ screenshotId }));
  };

async function readPicture(imageName: string) {
  const response = await fetch(ScreenshotPlugin.getScreenshotsUrlPath(imageName));
  if (!response.ok) throw new Error(`The screenshot ${imageName} can't be read`);
  const picture = await response.blob();
  return new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(`${reader.result}`);
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(picture);
  });
}

/** The pinwall is a part of the player's own profile. */
const openPinwallTabOfScreenshotGallery = (): AppThunk => (dispatch) => {
  dispatch(PlayerProfileThunks.showOverlay("screenshot_gallery"));
  dispatch(UiActions.changeNavigationTab({ target: "screenshotGallery", tab: "pinwall" }));
};

export const ScreenshotThunks = { uploadScreenshot, openPinwallTabOfScreenshotGallery };
