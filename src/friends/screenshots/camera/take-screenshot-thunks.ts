/*
 * Takes a picture of the current game, records it in the store and tells the player the outcome as
 * a notification in the game. `save` does the work and names the outcome; `takeScreenshot` reports
 * it, whatever it is.
 */
import type { AppThunk } from "#core/store/root-state.ts";
import { CurrentGameSelectors } from "#game/session/current-game-selectors.ts";
import { InGameThunks } from "#game/session/in-game/in-game-thunks.ts";
import { ScreenshotPlugin } from "../screenshot-plugin.ts";
import { ScreenshotsSlice } from "../screenshots-state.ts";

/** Room for a picture, and for what else the device wants to keep meanwhile. */
const SPACE_NEEDED_BYTES = 5_000_000;

type ScreenshotOutcome = "SCREENSHOT_TAKEN" | "SCREENSHOT_NOT_ENOUGH_STORAGE" | "SCREENSHOT_ERROR";

/** Takes a picture of the game in play, which the device keeps. */
export const takeScreenshot = (): AppThunk<Promise<void>> => async (dispatch) => {
  // One moment serves as the notification's id, the screenshot's id and its time.
  const takenAt = Date.now();
  // A failure becomes an outcome like the others, so the player hears of it too.
  const type = await dispatch(save(takenAt)).catch(() => "SCREENSHOT_ERROR" as const);
  await dispatch(InGameThunks.addIngameNotification({ type, id: `${takenAt}`, data: undefined }));
};

const save =
  (takenAt: number): AppThunk<Promise<ScreenshotOutcome>> =>
  async (dispatch, getState) => {
    const game = CurrentGameSelectors.currentlyPlaying(getState());
    if (!game) return "SCREENSHOT_ERROR";
    // Checked before the picture is taken, so that too little room gets its own message.
    if ((await ScreenshotPlugin.getFreeSpaceBytes()) < SPACE_NEEDED_BYTES)
      return "SCREENSHOT_NOT_ENOUGH_STORAGE";
    const filePath = await ScreenshotPlugin.save(game.loadingImageUrl);
    // Without a slash the search gives -1, and the cut at 0 keeps the whole name.
    const imageName = filePath.slice(filePath.lastIndexOf("/") + 1);
    const screenshot = { id: `${takenAt}`, gameId: game.id, imageName, takenAt };
    // Only after the file is kept: the state must not list a picture that was never saved.
    dispatch(ScreenshotsSlice.actions.saveLocalScreenshot({ screenshot }));
    return "SCREENSHOT_TAKEN";
  };
