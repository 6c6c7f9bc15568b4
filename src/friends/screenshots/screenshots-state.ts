/*
 * Holds the screenshots that the store knows: local ones, pinned ones and the one opened from a
 * link. The first two are tables keyed by id, so a record that comes again replaces the old one.
 * Thunks send the actions, the selectors hand the tables to views and storage, and isPinned tells
 * the two kinds of record apart. Reducers change Immer drafts, so writing into them is fine and
 * yields a new state.
 */
import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import type { UploadedScreenshotRecord } from "../friends-records.ts";

/** A screenshot on this device. */
export interface LocalScreenshotRecord {
  id: string;
  /** The game that it shows. */
  gameId: number;
  /** The file in the folder of screenshots. */
  imageName: string;
  /** In milliseconds. */
  takenAt: number;
  /**
   * Missing means no. Set only while an upload runs, and left out when the records are restored.
   */
  isUploading?: boolean;
}

export type LocalScreenshots = Record<string, LocalScreenshotRecord>;

/** Screenshots by id: those on this device and those that the player has pinned up for others. */
export interface ScreenshotsState {
  localScreenshots: LocalScreenshots;
  uploadedScreenshots: Record<string, UploadedScreenshotRecord>;
  /** Another player's, opened from a link. */
  consumerScreenshot?: UploadedScreenshotRecord;
  /**
   * Separate from hasPinwallFailed: after a failed fetch this is false and the other true.
   */
  areUploadedScreenshotsLoading: boolean;
  /** The server hasn't told what hangs there. */
  hasPinwallFailed: boolean;
}

export type AnyScreenshot = LocalScreenshotRecord | UploadedScreenshotRecord;

/**
 * Goes by the presence of the key alone, so a local record must never get an uploadedAt. A local
 * picture with a copy on the pinwall still counts as not pinned here; selectPinned finds that
 * copy.
 */
export const isPinned = (screenshot: AnyScreenshot): screenshot is UploadedScreenshotRecord =>
  "uploadedAt" in screenshot;

const initialState: ScreenshotsState = {
  localScreenshots: {},
  uploadedScreenshots: {},
  areUploadedScreenshotsLoading: false,
  hasPinwallFailed: false,
};

/**
 * The root state is read with get, but what it returns here is a plain object.
 */
const selectScreenshots = (state: RootState) => state.get("screenshots");

export const selectLocalScreenshots = (state: RootState) => selectScreenshots(state).localScreenshots;
export const selectLocalScreenshotById = (screenshotId: string) => (state: RootState) =>
  selectLocalScreenshots(state)[screenshotId];
export const selectUploadedScreenshots = (state: RootState) => selectScreenshots(state).uploadedScreenshots;
export const areUploadedScreenshotsLoading = (state: RootState) =>
  selectScreenshots(state).areUploadedScreenshotsLoading;
export const hasPinwallFailed = (state: RootState) => selectScreenshots(state).hasPinwallFailed;
export const selectConsumerScreenshot = (state: RootState) => selectScreenshots(state).consumerScreenshot;

type Ids = PayloadAction<{ screenshotIds: readonly string[] }>;
type Uploaded = PayloadAction<{ screenshot: UploadedScreenshotRecord }>;

export const ScreenshotsSlice = createSlice({
  name: "screenshots",
  initialState,
  reducers: {
    saveLocalScreenshot(
      { localScreenshots },
      { payload: { screenshot } }: PayloadAction<{ screenshot: LocalScreenshotRecord }>,
    ) {
      localScreenshots[screenshot.id] = screenshot;
    },
    restoreLocalScreenshots(state, { payload }: PayloadAction<{ screenshots: LocalScreenshots }>) {
      // Replaces the whole table, so it takes the state itself. Assigning to a destructured
      // localScreenshots would change nothing.
      state.localScreenshots = payload.screenshots;
    },
    deleteLocalScreenshots({ localScreenshots }, { payload }: Ids) {
      // Ids that aren't there are passed over.
      for (const id of payload.screenshotIds) delete localScreenshots[id];
    },
    uploadLocalScreenshotStarted: markUploading(true),
    uploadLocalScreenshotFinished: markUploading(false),

    fetchUploadedScreenshotsStarted(state) {
      state.areUploadedScreenshotsLoading = true;
      // A new try takes the old failure off the screen.
      state.hasPinwallFailed = false;
    },
    fetchUploadedScreenshotsFailed(state) {
      state.hasPinwallFailed = true;
    },
    fetchUploadedScreenshotsFinished(state) {
      state.areUploadedScreenshotsLoading = false;
    },
    receiveUploadedScreenshots(
      state,
      { payload }: PayloadAction<{ screenshots: readonly UploadedScreenshotRecord[] }>,
    ) {
      // Replaces the table, so pictures that the server no longer lists vanish. Numeric ids become
      // text keys: 1 is found under \"1\".
      state.uploadedScreenshots = Object.fromEntries(payload.screenshots.map((each) => [each.id, each]));
      // Needed because pinning fetches the list too, without the started action that would clear
      // the flag.
      state.hasPinwallFailed = false;
    },
    receiveUploadedScreenshot({ uploadedScreenshots }, { payload: { screenshot } }: Uploaded) {
      uploadedScreenshots[screenshot.id] = screenshot;
    },
    deleteUploadedScreenshots({ uploadedScreenshots }, { payload }: Ids) {
      for (const id of payload.screenshotIds) delete uploadedScreenshots[id];
    },

    receiveConsumerScreenshot(state, { payload: { screenshot } }: Uploaded) {
      state.consumerScreenshot = screenshot;
    },
    upvoteScreenshotFinished(
      { consumerScreenshot },
      { payload: { isUpvoted } }: PayloadAction<{ isUpvoted: boolean }>,
    ) {
      // Without a picture opened from a link there is nothing to count.
      if (!consumerScreenshot) return;
      // Counts on each call, even if isUpvoted doesn't change. The caller has to make sure that it
      // does: 3 likes become 4, or 2 when taken back.
      consumerScreenshot.votesCount += isUpvoted ? 1 : -1;
      consumerScreenshot.isUpvoted = isUpvoted;
    },
  },
});

/**
 * Builds the reducers for both ends of an upload. It is a hoisted function, so the slice above can
 * call it already. A picture deleted during its upload is skipped and doesn't come back.
 */
function markUploading(isUploading: boolean) {
  return ({ localScreenshots }: ScreenshotsState, { payload }: PayloadAction<{ screenshotId: string }>) => {
    const screenshot = localScreenshots[payload.screenshotId];
    if (screenshot) screenshot.isUploading = isUploading;
  };
}
