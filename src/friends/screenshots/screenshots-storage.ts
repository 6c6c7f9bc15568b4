/*
 * Carries the records of local screenshots from one run to the next. After login they are read
 * from LocalStore into the slice, and each save or deletion writes the whole table back. A save
 * during an upload therefore stores isUploading as well, which restoring drops by copying only the
 * four other fields.
 */
import { actionTable } from "#core/state/action-table.ts";
import type { FeatureStorage } from "#core/storage/feature-storage.ts";
import { LocalStore, storedKey } from "#core/storage/local-store.ts";
import { isNumber, isRecordWith, isTableOf, isText } from "#core/utils/shapes.ts";
import { type LocalScreenshotRecord, ScreenshotsSlice, selectLocalScreenshots } from "./screenshots-state.ts";

const { restoreLocalScreenshots, saveLocalScreenshot, deleteLocalScreenshots } = ScreenshotsSlice.actions;

/** The pictures themselves lie where the device keeps them. */
const SCREENSHOTS = storedKey(
  "SCREENSHOTS",
  isTableOf(
    isRecordWith<Omit<LocalScreenshotRecord, "isUploading">>({
      id: isText,
      gameId: isNumber,
      imageName: isText,
      takenAt: isNumber,
    }),
  ),
);

/** No upload outlives the run of the app that began it. */
const restoreScreenshots = () =>
  Object.fromEntries(
    Object.entries(LocalStore.getObject(SCREENSHOTS, {})).map(([key, { id, gameId, imageName, takenAt }]) => [
      key,
      { id, gameId, imageName, takenAt },
    ]),
  );

export const screenshotsStorage: FeatureStorage = {
  // Restoring isn't among the persisted actions, so it doesn't write back what it has just read.
  afterLogin: (dispatch) => dispatch(restoreLocalScreenshots({ screenshots: restoreScreenshots() })),

  persist: actionTable((on) => {
    on([saveLocalScreenshot, deleteLocalScreenshots], (state) =>
      LocalStore.setObject(SCREENSHOTS, selectLocalScreenshots(state)),
    );
  }),
};
