import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import type { UploadedScreenshotRecord } from "#core/data/friend-records.ts";
import type { RootState } from "#core/store/root-state.ts";

/** A screenshot on this device. */
export interface LocalScreenshotRecord {
  id: string;
  /** The game that it shows. */
  gameId: number;
  /** The file in the folder of screenshots. */
  imageName: string;
  /** In milliseconds. */
  takenAt: number;
  isUploading?: boolean;
}

/** Screenshots by id: those on this device and those that the player has pinned up for others. */
export interface ScreenshotsState {
  localScreenshots: Record<string, LocalScreenshotRecord>;
  uploadedScreenshots: Record<string, UploadedScreenshotRecord>;
  /** Another player's, opened from a link. */
  consumerScreenshot?: UploadedScreenshotRecord;
  areUploadedScreenshotsLoading: boolean;
}

const initialState: ScreenshotsState = {
  localScreenshots: {},
  uploadedScreenshots: {},
  areUploadedScreenshotsLoading: false,
};

export const selectLocalScreenshotById = (screenshotId: string) => (state: RootState) =>
  state.get("screenshots").localScreenshots[screenshotId];

export const ScreenshotsSlice = createSlice({
  name: "screenshots",
  initialState,
  reducers: {
    uploadLocalScreenshotStarted: markUploading(true),
    uploadLocalScreenshotFinished: markUploading(false),
    receiveUploadedScreenshot(
      { uploadedScreenshots },
      { payload: { screenshot } }: PayloadAction<{ screenshot: UploadedScreenshotRecord }>,
    ) {
      uploadedScreenshots[screenshot.id] = screenshot;
    },
  },
});

function markUploading(isUploading: boolean) {
  return ({ localScreenshots }: ScreenshotsState, { payload }: PayloadAction<{ screenshotId: string }>) => {
    const screenshot = localScreenshots[payload.screenshotId];
    if (screenshot) screenshot.isUploading = isUploading;
  };
}
