import { createSelector } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import { readServerTime } from "#core/time/server-dates.ts";
import {
  type AnyScreenshot,
  isPinned,
  selectLocalScreenshots,
  selectUploadedScreenshots,
} from "./screenshots-state.ts";

/** What was pinned last hangs first. */
export const selectSortedUploadedScreenshots = createSelector([selectUploadedScreenshots], (screenshots) =>
  Object.values(screenshots).sort((one, other) => other.uploadedAt.localeCompare(one.uploadedAt)),
);

export const selectLocalScreenshotList = createSelector([selectLocalScreenshots], (screenshots) =>
  Object.values(screenshots),
);

/** The picture on the pinwall. One of this device may hang there too: whoever has pinned it can share it. */
export const selectPinned = (screenshot: AnyScreenshot | undefined) => (state: RootState) => {
  if (!screenshot || isPinned(screenshot)) return screenshot;
  return selectSortedUploadedScreenshots(state).find(
    ({ takenAt }) => readServerTime(takenAt) === screenshot.takenAt,
  );
};
