/** The pictures of the game's screen, which the device keeps in a folder of their own. */
import { serverAddress } from "#core/api/server-address.ts";
import { devicePlugins } from "#device/bridge.ts";
import { selectByPlatform } from "#device/platform/platform-switch.ts";

interface ScreenshotPlugin {
  /** The address of one of them. */
  getScreenshotsUrlPath(imageName: string): string;
}

const native: ScreenshotPlugin = {
  getScreenshotsUrlPath: (imageName) => devicePlugins().screenshots.getScreenshotsUrlPath(imageName),
};

/** Stands in where no screenshot can be taken: pictures of a game, such as "scene@2x.webp". */
const development: ScreenshotPlugin = {
  getScreenshotsUrlPath: (imageName) => `${serverAddress()}/pictures/games/1/${imageName}`,
};

export const ScreenshotPlugin = selectByPlatform(native, development, development);
