/** The start screen that covers the app while it gets ready. Sounds are silent as long as it shows. */
import { Emitter } from "#core/utils/emitter.ts";
import { devicePlugins } from "./bridge.ts";
import { selectByPlatform } from "./platform/platform-switch.ts";

interface PlatformSplashScreen {
  show(): void;
  hide(): void;
}

/** A phone brings its start screen up by itself, when the page is loaded again. */
const native: PlatformSplashScreen = {
  show() {},
  hide: () => devicePlugins().screen.hideSplashScreen(),
};

/** The page around the app draws the start screen. It may be of any origin, and the message tells no secret. */
const browser: PlatformSplashScreen = {
  show() {},
  hide: () => window.parent.postMessage("SPLASH_SCREEN_HIDE", "*"),
};

const development: PlatformSplashScreen = {
  show: () => console.log("[SplashScreen] show"),
  hide: () => console.log("[SplashScreen] hide"),
};

const platform = selectByPlatform(native, browser, development);
const events = new Emitter<{ SPLASH_SCREEN_SHOW: []; SPLASH_SCREEN_HIDE: [] }>();

export const SplashScreen = {
  on: events.on,
  showSplash() {
    events.emit("SPLASH_SCREEN_SHOW");
    platform.show();
  },
  hideSplash() {
    events.emit("SPLASH_SCREEN_HIDE");
    platform.hide();
  },
};
