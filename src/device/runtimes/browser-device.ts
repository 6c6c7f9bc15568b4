/** The device as a browser's page sees it. */
import { LocaleCodes } from "#core/i18n/locale-codes.ts";
import { deviceKey, LocalStore } from "#core/storage/local-store.ts";
import { isText } from "#core/utils/shapes.ts";
import { version as appVersion } from "../../../package.json";
import type { PlatformDevice } from "../device.ts";
import { deviceEvents } from "../device-events.ts";
import { getDisplayProperties } from "../display.ts";
import { layEntry, leavePage, listenToBackButton } from "./back-button.ts";
import { allowSleep, preventSleep } from "./wake-lock.ts";
import { listenToWindow } from "./window-events.ts";

export const browserDevice: PlatformDevice = {
  whenReady: async () => {},
  initialize() {
    document.addEventListener("visibilitychange", () =>
      deviceEvents.emit(document.hidden ? "APP_PAUSE" : "APP_RESUME"),
    );
    window.addEventListener("blur", () => {
      // The window also reports a loss when a touch gives the focus to the game in its frame.
      if (!document.hasFocus()) deviceEvents.emit("APP_RESIGN");
    });
    listenToBackButton(() => deviceEvents.emit("BACK_BUTTON_PRESS"));
    listenToWindow();
  },
  async getLocale() {
    return LocaleCodes.normalize(navigator.language);
  },
  getProperties: async () => ({
    platform: "browser",
    ...browserAndSystem(navigator.userAgent),
    identifier: deviceIdentifier(),
    appVersion,
    capabilities: {
      remoteNotifications: false,
      inbox: true,
      takingLocalScreenshots: true,
      vibration: false,
    },
    display: getDisplayProperties(),
  }),
  preventSleep,
  allowSleep,
  noteTouch: layEntry,
  quitApp: leavePage,
  openNativeNotificationSettings() {},
  getTrackingAuthorizationStatus: async () => undefined,
  requestIDFAPermission: async () => {},
  hideStatusBar() {},
  fixTextSize() {},
};

/** A browser presents itself as "Mozilla/5.0 (system) engine (its kin) names and versions". */
function browserAndSystem(userAgent: string) {
  const [, osVersion = "", model = userAgent] = /\((.*?)\)(?:.*\))? (.*)/.exec(userAgent) ?? [];
  return { osVersion, model };
}

/** Names this browser to the game server, which keeps the guest's account under it. */
const DEVICE_IDENTIFIER = deviceKey("DEVICE_IDENTIFIER", isText);

/** Random and kept for good: who knows it is the guest. */
function deviceIdentifier() {
  const kept = LocalStore.getString(DEVICE_IDENTIFIER, undefined);
  if (kept) return kept;
  const bytes = crypto.getRandomValues(new Uint8Array(16));
  const made = Array.from(bytes, (byte) => byte.toString(16).padStart(2, "0")).join("");
  LocalStore.setString(DEVICE_IDENTIFIER, made);
  return made;
}
