/*
 * Removes the record of a local screenshot as soon as the plugin reports that its picture was
 * deleted.
 */
import type { Wire } from "#core/store/root-state.ts";
import { ScreenshotPlugin } from "./screenshot-plugin.ts";
import { ScreenshotsSlice } from "./screenshots-state.ts";

export const wireScreenshots: Wire = (dispatch) => {
  ScreenshotPlugin.on("LOCAL_SCREENSHOT_DELETED", (id) =>
    dispatch(ScreenshotsSlice.actions.deleteLocalScreenshots({ screenshotIds: [id] })),
  );
};
