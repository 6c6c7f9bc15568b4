/**
 * The shell around the page on phones and tablets, and its plugins as far as the app uses them.
 * The shell puts the bridge on the page before the page's own scripts run.
 */
import type { SystemPropertiesRecord, TrackingAuthorizationStatus } from "#core/system/system-records.ts";
import type { DirectoryEntry, FileError } from "./files/file-entries.ts";
import type {
  AnalyticsPlugin,
  AttributionPlugin,
  ConsentPlugin,
  PushPlugin,
  VideoAdsPlugin,
} from "./outside-service-plugins.ts";
import type { AppleSignInPlugin, FacebookPlugin, GoogleSignInPlugin } from "./sign-in-plugins.ts";

export interface DeviceBridge {
  /** Settles when the plugins may be called. */
  ready: Promise<void>;
  on(event: "pause" | "resume" | "resign" | "backButton", listener: () => void): void;
  plugins: DevicePlugins;
}

/** How much of a download or an archive is done, in bytes. */
export type OnProgress = (progress: { loaded: number; total: number }) => void;

export interface DevicePlugins {
  device: {
    getLocale(): Promise<string>;
    getProperties(): Promise<Omit<SystemPropertiesRecord, "display">>;
    isAppInstalled(appId: string): Promise<boolean>;
    openInSystemBrowser(url: string): void;
    openNotificationSettings(): void;
    quit(): void;
  };
  /** Two services that unpack archives; where one is missing or fails, the other may do. */
  archive?: {
    extract(
      archivePath: string,
      targetPath: string,
      onSuccess: () => void,
      onFailure: (reason: unknown) => void,
      onProgress: OnProgress,
    ): void;
  };
  zip?: {
    /** Reports 0 when everything is unpacked. */
    unzip(
      archivePath: string,
      targetPath: string,
      onDone: (result: number, error?: { message?: string }) => void,
      onProgress: OnProgress,
    ): void;
  };
  /** Apple's devices alone have it. */
  appleSignIn?: AppleSignInPlugin;
  analytics?: AnalyticsPlugin;
  attribution?: AttributionPlugin;
  audio?: AudioPlugin;
  /** Google Play's; phones with another store don't have it. */
  billing?: BillingPlugin;
  badge?: {
    set(count: number, onDone?: (count: number) => void): void;
    get(onDone?: (count: number) => void): void;
  };
  localNotifications?: LocalNotificationPlugin;
  /** Where the law wants players to be asked what may be measured. */
  consents?: ConsentPlugin;
  deepLinks?: {
    /** Gives what the newest link says, once. */
    takeLink(): Promise<unknown>;
  };
  facebook?: FacebookPlugin;
  googleSignIn?: GoogleSignInPlugin;
  files: {
    dataDirectory: string;
    /** Roomier than the other, where the device has it. */
    externalDataDirectory?: string;
    resolveDirectory(
      path: string,
      onSuccess: (directory: DirectoryEntry) => void,
      onFailure: (error: FileError) => void,
    ): void;
    download(
      url: string,
      targetPath: string,
      onSuccess: () => void,
      onFailure: (error: unknown) => void,
      onProgress: OnProgress,
    ): { abort(): void };
  };
  push?: PushPlugin;
  reviews: {
    /** Asks the player to rate the app in the store, or does nothing: the store has the last word. */
    ask(): void;
  };
  screen: {
    /** Texts keep their size, whatever the player has set for the other apps. */
    fixTextSize(): void;
    hideSplashScreen(): void;
    hideStatusBar(): void;
    setAwake(isAwake: boolean): void;
  };
  screenshots: {
    save(onSuccess: (picture: { filePath: string }) => void, onFailure: (error: unknown) => void): void;
    /** In bytes. */
    getFreeSpaceBytes(
      onSuccess: (device: { freeSpace: number }) => void,
      onFailure: (error: unknown) => void,
    ): void;
    /** Tells of each picture by its id as soon as it is gone. */
    batchDelete(
      screenshots: readonly { id: string; imageName: string }[],
      events: { emit(name: "LOCAL_SCREENSHOT_DELETED", id: string): void },
    ): void;
    /** The address at which the page finds one of the pictures that the shell has taken. */
    getScreenshotsUrlPath(imageName: string): string;
  };
  sharing: {
    share(content: { message: string; subject: string; files: string[]; link: string }): void;
  };
  spinner: {
    show(look: {
      backgroundColor: string;
      label: string;
      opacity: number;
      position: string;
      color: string;
    }): void;
    hide(): void;
  };
  tracking: {
    getStatus(): Promise<TrackingAuthorizationStatus | undefined>;
    request(): Promise<void>;
  };
  vibration: {
    vibrate(milliseconds: number): void;
  };
  videoAds?: VideoAdsPlugin;
}

export interface AudioPlugin {
  /** Plays the file under an id, by which the other operations name it. */
  play(id: string, file: string, options: PlayOptions): void;
  stop(id: string, fadeOut?: number): void;
  setVolume(id: string, volume: number): void;
  pause(): void;
  resume(): void;
  mute(): void;
  unmute(): void;
  /** The listener hears the id of each sound that has ended. */
  onfree(listener: (id: string) => void): void;
}

type OnStoreFailure = (failure: unknown, code?: number) => void;

export interface GooglePlayPurchase {
  productId: string;
  receipt: string;
  signature: string;
  orderId?: string;
  purchaseToken: string;
  /** The reference that was given with the purchase comes back in the one or the other. */
  accountId?: string;
  developerPayload?: string;
}

export interface GooglePlayProduct {
  productId: string;
  price_amount_micros?: number | string;
  price_currency_code?: string;
}

/** In the place of a list, the text "OK" may come. */
export interface BillingPlugin {
  init(
    onSuccess: () => void,
    onFailure: OnStoreFailure,
    options: { onPurchaseConsumed: (purchase: { orderId?: string }) => void; showLog: boolean },
  ): void;
  getAvailableProducts(
    identifiers: readonly string[],
    subscriptionIdentifiers: readonly string[],
    onSuccess: (products: GooglePlayProduct[] | string) => void,
    onFailure: OnStoreFailure,
  ): void;
  buy(
    onSuccess: () => void,
    onFailure: OnStoreFailure,
    identifier: string,
    options: { applicationUsername: string },
  ): void;
  consumePurchase(onSuccess: () => void, onFailure: OnStoreFailure, purchaseToken: string): void;
  getPurchases(
    onSuccess: (purchases: GooglePlayPurchase[] | string) => void,
    onFailure: OnStoreFailure,
  ): void;
}

export interface LocalNotificationPlugin {
  schedule(notifications: readonly object[], onDone?: () => void): void;
  cancel(ids: readonly number[], onDone?: () => void): void;
  cancelAll(onDone?: () => void): void;
  requestPermission(onAnswer: (isGranted: boolean) => void): void;
  hasPermission(onAnswer: (isGranted: boolean) => void): void;
  getScheduled(onAnswer: (notifications: readonly object[]) => void): void;
  /** The player has tapped one, for instance. */
  on(event: string, listener: (notification: object) => void): void;
}

/** Positions in the sound are in seconds. One with a `restartTime` starts again from there until it's stopped. */
export interface PlayOptions {
  volume: number;
  pan?: number;
  startTime?: number;
  restartTime?: number;
  endTime?: number;
}

declare global {
  interface Window {
    deviceBridge?: DeviceBridge;
  }
}

/** Only the native build asks for it, and there it is always on the page. */
export function deviceBridge(): DeviceBridge {
  if (!window.deviceBridge) throw new Error("The native build runs without its device bridge");
  return window.deviceBridge;
}

export const devicePlugins = () => deviceBridge().plugins;
