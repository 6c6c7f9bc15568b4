import { path, sendRequest } from "#core/api/request.ts";
import { sendUntilHeard } from "#core/api/send-until-heard.ts";
import { isList, isNullable, isNumber, isOptional, isRecordOf } from "#core/utils/shapes.ts";
import type { ApiScreenshot } from "../friends-records.ts";

export const screenshotsApi = {
  /** The player's own pinwall. */
  fetchScreenshots: () =>
    sendRequest("GET", path`v2/screenshots`, {}, { screenshots: isList<ApiScreenshot> }),

  /** Anybody's. One that was deleted has nothing left but its game. */
  fetchScreenshot: (screenshotId: string) =>
    sendRequest(
      "GET",
      path`v2/screenshots/${screenshotId}`,
      {},
      { screenshot: isOptional(isNullable(isRecordOf<ApiScreenshot>)), gameId: isNumber },
    ),

  /** Pins a picture, given as a data URL, to the player's pinwall. */
  uploadScreenshot: (screenshot: { gameId: number; takenAt: number; picture: string }) =>
    sendRequest("POST", path`v2/screenshots`, screenshot, { screenshot: isRecordOf<ApiScreenshot> }),

  deleteScreenshot: (screenshotId: string) => sendUntilHeard("DELETE", path`v2/screenshots/${screenshotId}`),

  likeScreenshot: (screenshotId: number) => sendUntilHeard("POST", path`v2/screenshots/${screenshotId}/like`),
  unlikeScreenshot: (screenshotId: number) =>
    sendUntilHeard("DELETE", path`v2/screenshots/${screenshotId}/like`),
};
