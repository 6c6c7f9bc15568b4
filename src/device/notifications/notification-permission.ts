/** The player's leave to show something while the app is closed. */
import { Emitter } from "#core/utils/emitter.ts";
import { devicePlugins } from "../bridge.ts";
import { selectByPlatform } from "../platform/platform-switch.ts";

interface PlatformPermission {
  hasPermission(): Promise<boolean>;
  /** Settles when the player has answered. */
  requestPermission(): Promise<boolean>;
}

const native: PlatformPermission = {
  hasPermission: () => ask("hasPermission"),
  requestPermission: () => ask("requestPermission"),
};

const ask = (question: "hasPermission" | "requestPermission") =>
  new Promise<boolean>((resolve) => {
    const plugin = devicePlugins().localNotifications;
    if (plugin) plugin[question](resolve);
    else resolve(false);
  });

/** A page can't remind anybody, so there is no leave to lose. */
const browser: PlatformPermission = {
  hasPermission: async () => true,
  requestPermission: async () => false,
};

const development: PlatformPermission = {
  async hasPermission() {
    console.log("[Notification] has permission: true");
    return true;
  },
  async requestPermission() {
    console.log("[Notification] request permission: true");
    return true;
  },
};

const platform = selectByPlatform(native, browser, development);
const events = new Emitter<{ PERMISSION_REMOVED: []; PERMISSION_DENIED: [] }>();

export const NotificationPermission = {
  hasPermission: platform.hasPermission,
  /** The player may have taken it back in the device's settings. */
  async checkNotificationPermission() {
    if (!(await platform.hasPermission())) events.emit("PERMISSION_REMOVED");
  },
  async requestNotificationPermission() {
    const isGranted = await platform.requestPermission();
    if (!isGranted) events.emit("PERMISSION_DENIED");
    return isGranted;
  },
  on: events.on,
};
