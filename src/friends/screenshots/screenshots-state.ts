import { createSlice } from "@reduxjs/toolkit";
import type { UploadedScreenshotRecord } from "#core/data/friend-records.ts";

/** A screenshot on this device. */
export interface LocalScreenshotRecord {
  id: string;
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

export const ScreenshotsSlice = createSlice({ name: "screenshots", initialState, reducers: {} });
