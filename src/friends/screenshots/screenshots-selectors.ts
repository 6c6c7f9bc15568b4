import { createSelector } from "@reduxjs/toolkit";
import { selectLocalScreenshots, selectUploadedScreenshots } from "./screenshots-state.ts";

/** What was pinned last hangs first. */
export const selectSortedUploadedScreenshots = createSelector([selectUploadedScreenshots], (screenshots) =>
  Object.values(screenshots).sort((one, other) => other.uploadedAt.localeCompare(one.uploadedAt)),
);

export const selectLocalScreenshotList = createSelector([selectLocalScreenshots], (screenshots) =>
  Object.values(screenshots),
);
