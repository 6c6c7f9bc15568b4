/** A desktop browser that stands in for a phone: it has every capability, and tells what a phone would do. */
import type { PlatformDevice } from "../device.ts";
import { deviceEvents } from "../device-events.ts";
import { browserDevice } from "./browser-device.ts";

export const developmentDevice: PlatformDevice = {
  ...browserDevice,
  initialize() {
    browserDevice.initialize();
    window.addEventListener("keydown", ({ key, repeat }) => {
      if (key === "Escape" && !repeat) deviceEvents.emit("BACK_BUTTON_PRESS");
    });
  },
  getProperties: async () => ({
    ...(await browserDevice.getProperties()),
    platform: "development",
    capabilities: { remoteNotifications: true, inbox: true, takingLocalScreenshots: true, vibration: true },
  }),
  quitApp: () => console.log("[Device] quit"),
  openNativeNotificationSettings: () => console.log("[Device] open notification settings"),
};
