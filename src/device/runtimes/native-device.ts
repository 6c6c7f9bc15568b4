/** The device as the shell of the phone and tablet builds reports it. */
import { deviceBridge, devicePlugins } from "../bridge.ts";
import type { PlatformDevice } from "../device.ts";
import { deviceEvents } from "../device-events.ts";
import { getDisplayProperties } from "../display.ts";
import { listenToWindow } from "./window-events.ts";

/**
 * Turns the shell's messages into the app's device events and passes the app's requests on to the
 * plugins. Bridge and plugins are looked up within each call, so importing this object needs
 * neither.
 */
export const nativeDevice: PlatformDevice = {
  whenReady: () => deviceBridge().ready,
  initialize() {
    const bridge = deviceBridge();
    bridge.on("pause", () => deviceEvents.emit("APP_PAUSE"));
    bridge.on("resume", () => deviceEvents.emit("APP_RESUME"));
    bridge.on("resign", () => deviceEvents.emit("APP_RESIGN"));
    bridge.on("backButton", () => deviceEvents.emit("BACK_BUTTON_PRESS"));
    listenToWindow();
  },
  getLocale: () => devicePlugins().device.getLocale(),
  // The display comes last, so the page's own measurement wins over one that the plugin may
  // report.
  getProperties: async () => ({
    ...(await devicePlugins().device.getProperties()),
    display: getDisplayProperties(),
  }),
  preventSleep: () => devicePlugins().screen.setAwake(true),
  allowSleep: () => devicePlugins().screen.setAwake(false),
  // The shell reports the back button itself, so a touch has no history entry to lay.
  noteTouch() {},
  quitApp: () => devicePlugins().device.quit(),
  openNativeNotificationSettings: () => devicePlugins().device.openNotificationSettings(),
  getTrackingAuthorizationStatus: async () => devicePlugins().tracking.getStatus(),
  requestIDFAPermission: async () => devicePlugins().tracking.request(),
  hideStatusBar: () => devicePlugins().screen.hideStatusBar(),
  fixTextSize: () => devicePlugins().screen.fixTextSize(),
};
