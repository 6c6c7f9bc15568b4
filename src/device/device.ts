/** The app's view of the device that it runs on. */
import type { SystemPropertiesRecord, TrackingAuthorizationStatus } from "#core/system/system-records.ts";
import { deviceEvents } from "./device-events.ts";
import { getDisplayProperties, updateViewport } from "./display.ts";
import { selectByPlatform } from "./platform/platform-switch.ts";
import { browserDevice } from "./runtimes/browser-device.ts";
import { developmentDevice } from "./runtimes/development-device.ts";
import { nativeDevice } from "./runtimes/native-device.ts";

/** What each kind of runtime does in its own way. */
export interface PlatformDevice {
  /** Settles when the device's services may be used. Nothing of the app starts before. */
  whenReady(): Promise<void>;
  /** From now on the device's events reach `deviceEvents`. */
  initialize(): void;
  /** Language code, "-", country code. */
  getLocale(): Promise<string>;
  getProperties(): Promise<SystemPropertiesRecord>;
  /** Keeps the screen on, until `allowSleep`. */
  preventSleep(): void;
  allowSleep(): void;
  /** The player touches a game, whose frame keeps that from the page. */
  noteTouch(): void;
  quitApp(): void;
  openNativeNotificationSettings(): void;
  getTrackingAuthorizationStatus(): Promise<TrackingAuthorizationStatus | undefined>;
  /** Settles when the player has answered the system's question. */
  requestIDFAPermission(): Promise<void>;
  hideStatusBar(): void;
  /** Texts keep their size, whatever the player has set for other apps. */
  fixTextSize(): void;
}

export const Device = {
  ...selectByPlatform<PlatformDevice>(nativeDevice, browserDevice, developmentDevice),
  getDisplayProperties,
  updateViewport,
  on: deviceEvents.on,
  once: deviceEvents.once,
};
