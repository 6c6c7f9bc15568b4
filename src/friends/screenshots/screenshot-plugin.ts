/** The pictures of the game's screen, which the device keeps in a folder of their own. */
import { Emitter } from "#core/utils/emitter.ts";
import { devicePlugins } from "#device/bridge.ts";
import { selectByPlatform } from "#device/platform/platform-switch.ts";
import type { LocalScreenshotRecord } from "./screenshots-state.ts";

export type ScreenshotSize = "small" | "full";

/** By the player, or by a browser that was short of room. */
const events = new Emitter<{ LOCAL_SCREENSHOT_DELETED: [id: string] }>();

type ScreenshotFile = Pick<LocalScreenshotRecord, "id" | "imageName">;

interface ScreenshotPlugin {
  /** Gives the path of the new picture. Where the screen can't be seen, the game's own picture stands in. */
  save(gamePictureUrl?: string | null): Promise<string>;
  getFreeSpaceBytes(): Promise<number>;
  /** Tells of each one as soon as it is gone. A phone says nothing else; a browser rejects when it can't go on. */
  batchDelete(screenshots: readonly LocalScreenshotRecord[]): Promise<void>;
  /** The address of one of them. Whoever has done with it gives it back. Rejects, and tells, when it is gone. */
  getScreenshotUrl(screenshot: ScreenshotFile, size: ScreenshotSize): Promise<string>;
}

const native: ScreenshotPlugin = {
  save: () =>
    new Promise((resolve, reject) =>
      devicePlugins().screenshots.save(({ filePath }) => resolve(filePath), reject),
    ),
  getFreeSpaceBytes: () =>
    new Promise((resolve, reject) =>
      devicePlugins().screenshots.getFreeSpaceBytes(({ freeSpace }) => resolve(freeSpace), reject),
    ),
  batchDelete: async (screenshots) => devicePlugins().screenshots.batchDelete(screenshots, events),
  getScreenshotUrl: async ({ imageName }) => devicePlugins().screenshots.getScreenshotsUrlPath(imageName),
};

const loadBrowserScreenshots = () => import("./browser-screenshots.ts");

const browser: ScreenshotPlugin = {
  save: async (gamePictureUrl) => (await loadBrowserScreenshots()).saveScreenshot(gamePictureUrl),
  async getFreeSpaceBytes() {
    // Safari tells it from version 17 on. Before, trying is the only way to know.
    const { quota = Number.POSITIVE_INFINITY, usage = 0 } = (await navigator.storage?.estimate?.()) ?? {};
    return quota - usage;
  },
  async batchDelete(screenshots) {
    const { deleteScreenshot } = await loadBrowserScreenshots();
    for (const { id, imageName } of screenshots) {
      await deleteScreenshot(imageName);
      events.emit("LOCAL_SCREENSHOT_DELETED", id);
    }
  },
  async getScreenshotUrl({ id, imageName }, size) {
    const file = await (await loadBrowserScreenshots()).readScreenshot(imageName, size);
    if (file) return URL.createObjectURL(file);
    events.emit("LOCAL_SCREENSHOT_DELETED", id);
    throw new Error(`The screenshot ${imageName} is gone`);
  },
};

export const ScreenshotPlugin = { ...selectByPlatform(native, browser, browser), on: events.on };
