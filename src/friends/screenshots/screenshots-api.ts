import { path, sendRequest } from "#core/api/request.ts";
import type { ApiScreenshot } from "#core/data/friend-records.ts";

export const screenshotsApi = {
  /** The player's own pinwall. */
  fetchScreenshots: () => sendRequest<{ screenshots: ApiScreenshot[] }>("GET", path`v2/screenshots`),

  /** Anybody's. One that was deleted has nothing left but its game. */
  fetchScreenshot: (screenshotId: string) =>
    sendRequest<{ screenshot: ApiScreenshot | null; gameId: number }>(
      "GET",
      path`v2/screenshots/${screenshotId}`,
    ),

  /** Pins a picture, given as a data URL, to the player's pinwall. */
  uploadScreenshot: (screenshot: { gameId: number; takenAt: number; picture: string }) =>
    sendRequest<{ screenshot: ApiScreenshot }>("POST", path`v2/screenshots`, screenshot),

  deleteScreenshot: (screenshotId: string) => sendRequest("DELETE", path`v2/screenshots/${screenshotId}`),

  likeScreenshot: (screenshotId: number) => sendRequest("POST", path`v2/screenshots/${screenshotId}/like`),
  unlikeScreenshot: (screenshotId: number) =>
    sendRequest("DELETE", path`v2/screenshots/${screenshotId}/like`),
};
