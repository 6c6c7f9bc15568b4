/** What the device tells of itself. */

export type Platform = "android" | "ios" | "huawei" | "browser" | "development";

/** The resolution of the pictures that suit the display. */
export const DisplayFactor = { Standard: 2, High: 4 } as const;
export type DisplayFactor = (typeof DisplayFactor)[keyof typeof DisplayFactor];

export interface DisplayRecord {
  width: number;
  height: number;
  imageFactor: DisplayFactor;
  hasTabletLayout: boolean;
}

export interface CapabilitiesRecord {
  remoteNotifications: boolean;
  inbox: boolean;
  takingLocalScreenshots: boolean;
  vibration: boolean;
}

/** The platform's answers to the question whether the app may track the player across apps. */
export type TrackingAuthorizationStatus = "NotDetermined" | "Restricted" | "Denied" | "Authorized";

export interface SystemPropertiesRecord {
  platform: Platform;
  model: string;
  /** Names this installation to the game server. */
  identifier: string;
  osVersion: string;
  appVersion: string;
  capabilities: CapabilitiesRecord;
  display: DisplayRecord;
  trackingAuthorizationStatus?: TrackingAuthorizationStatus;
}
