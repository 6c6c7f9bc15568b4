/** The service that sends messages to players who are away, and keeps them in an inbox. */
import { Emitter } from "#core/utils/emitter.ts";
import { loadScript } from "#core/utils/load-script.ts";
import { isNumber, isRecord } from "#core/utils/shapes.ts";
import { devicePlugins } from "../bridge.ts";
import type { PushPlugin } from "../outside-service-plugins.ts";
import { selectByPlatform } from "../platform/platform-switch.ts";
import { type PushResponse, toInboxResponse, toPushResponse } from "./push-records.ts";

declare global {
  interface Window {
    /** The plugin calls them by name. */
    inboxBadgeCallbackFunction?: (badgeCount: unknown) => void;
    /**
     * This name and the one above must match the strings in OPTIONS, or the plugin finds no
     * function to call.
     */
    xtremePushResponseCallback?: (opened: unknown) => void;
    /** What the service's script puts on the page. */
    pushService?: WebPush;
  }
}

interface WebPush {
  /** Settles when the service knows the browser. */
  register(appKey: string): Promise<void>;
  set(name: "external_id" | "user_id", value: string): void;
  openInbox(): void;
  closeInbox(): void;
  onInboxClick(listener: (item: unknown) => void): void;
  getBadge(onAnswer: (answer: unknown) => void): void;
}

/**
 * Both platforms end here: the phone's callbacks and the browser's inbox turn what they get into
 * the same two events, so listeners needn't know where a message came from.
 */
const events = new Emitter<{
  INBOX_BADGE_UPDATE: [badgeCount: number];
  /** The player has opened a message. */
  XTREME_PUSH_RESPONSE_RECEIVED: [response: PushResponse];
}>();

/**
 * The count comes from outside. Anything but a number is dropped, and listeners hear nothing.
 */
const tellBadge = (badgeCount: unknown) => {
  if (isNumber(badgeCount)) events.emit("INBOX_BADGE_UPDATE", badgeCount);
};
/**
 * A message that couldn't be read has become undefined by now and ends here silently.
 */
const tellResponse = (response: PushResponse | undefined) => {
  if (response) events.emit("XTREME_PUSH_RESPONSE_RECEIVED", response);
};

interface PlatformPush {
  isThere(): boolean;
  /**
   * Comes before setInstallationData: in the browser it loads the service that the latter needs.
   */
  initializePushService(): Promise<void>;
  /** Who the installation and the player are. */
  setInstallationData(userDeviceId: number, externalId: string | undefined): void;
  /** Throws when the service isn't there after all. */
  openInbox(): void;
  updateInboxBadge(): void;
}

/**
 * A missing key becomes an empty string, which makes isThere false on phones and in browsers, so
 * the service isn't started.
 */
const { VITE_PUSH_APP_KEY: appKey = "", VITE_PUSH_SENDER_NUMBER: senderNumber = "" } = import.meta.env;

/** Whether the player wants notifications is asked elsewhere. */
const OPTIONS: Parameters<PushPlugin["register"]>[0] = {
  appKey,
  debugLogsEnabled: false,
  inboxBadgeCallback: "inboxBadgeCallbackFunction",
  messageResponseCallback: "xtremePushResponseCallback",
  inappMessagingEnabled: false,
  inboxEnabled: true,
  ios: { pushPermissionsRequest: false, locationsEnabled: false, locationsPermissionsRequest: false },
  android: {
    pushPermissionsRequest: false,
    gcmProjectNumber: senderNumber,
    setIcon: "small_icon",
    setInboxFullscreen: true,
    geoEnabled: false,
    beaconsEnabled: false,
  },
  foregroundNotificationsEnabled: true,
};

const native: PlatformPush = {
  isThere: () => Boolean(appKey && devicePlugins().push),
  async initializePushService() {
    // Both functions must be on the page before the plugin is registered, as it may call them by
    // name from then on.
    window.inboxBadgeCallbackFunction = tellBadge;
    window.xtremePushResponseCallback = (opened) => tellResponse(toPushResponse(opened));
    devicePlugins().push?.register(OPTIONS);
  },
  setInstallationData(userDeviceId, externalId) {
    const { push } = devicePlugins();
    push?.setExternalId(`${userDeviceId}`);
    // A player may have no external id yet. The installation is still made known by its device id,
    // for instance 70 as "70".
    if (externalId) push?.setUser(externalId);
    push?.setSubscription(true);
  },
  openInbox: () => devicePlugins().push?.openInbox(),
  // Nothing to ask for here, as the plugin reports its count by itself through the badge callback.
  updateInboxBadge() {},
};

const { VITE_PUSH_SCRIPT_ADDRESS: scriptAddress } = import.meta.env;

/**
 * Looked up at each call, since the script puts the service on the page only after this module is
 * loaded. When it is missing during the start, the error rejects initializePushService, and the
 * caller logs it.
 */
const webPush = () => {
  if (!window.pushService) throw new Error("The push service is missing");
  return window.pushService;
};

const browser: PlatformPush = {
  isThere: () => Boolean(appKey && scriptAddress),
  async initializePushService() {
    // The order matters: the script brings the service, and the service must know the browser
    // before clicks and badge are of use. A failure in either step leaves no listener behind.
    await loadScript(scriptAddress ?? "");
    const service = webPush();
    await service.register(appKey);
    // The inbox closes first, so that it doesn't cover what the message leads to. An item without
    // readable data still closes it and refreshes the badge, but leads nowhere.
    service.onInboxClick((item) => {
      service.closeInbox();
      // One less to read.
      browser.updateInboxBadge();
      tellResponse(toInboxResponse(item));
    });
    browser.updateInboxBadge();
  },
  setInstallationData(userDeviceId, externalId) {
    webPush().set("external_id", `${userDeviceId}`);
    if (externalId) webPush().set("user_id", externalId);
  },
  openInbox() {
    webPush().openInbox();
    browser.updateInboxBadge();
  },
  // Unlike the calls above, this does nothing when the service is missing. An answer such as {
  // badge: 3 } gives 3; one that isn't an object gives undefined, which tellBadge drops.
  updateInboxBadge: () =>
    window.pushService?.getBadge((answer) => tellBadge(isRecord(answer) ? answer.badge : undefined)),
};

const development: PlatformPush = {
  // Needs no key, so the whole start can be followed in the console during development.
  isThere: () => true,
  initializePushService: async () => console.log("[Push Notification] initialize"),
  setInstallationData: (userDeviceId, externalId) =>
    console.log(`[Push Notification] installation ${userDeviceId} of ${externalId}`),
  openInbox: () => console.log("[Xtreme Push Inbox] open inbox"),
  updateInboxBadge: () => console.log("[Xtreme Push Inbox] update badge"),
};

/**
 * The emitter exists as soon as the module is loaded, so listeners can be added before the service
 * is initialized, and should be, to hear the first badge.
 */
export const PushService = {
  ...selectByPlatform(native, browser, development),
  on: events.on,
};
