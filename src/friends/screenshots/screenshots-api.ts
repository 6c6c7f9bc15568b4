import { path, sendRequest } from "#core/api/request.ts";
import type { ApiScreenshot } from "#core/data/friend-records.ts";

export const screenshotsApi = {
  /** Pins a picture, given as a data URL, to the player's pinwall. */
  uploadScreenshot: (screenshot: { gameId: number; takenAt: number; picture: string }) =>
    sendRequest<{ screenshot: ApiScreenshot }>("POST", path`v2/screenshots`, screenshot),
};
