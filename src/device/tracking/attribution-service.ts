/**
 * Tells the attribution service of a few milestones, so that it can say which campaign has brought the player. Only
 * phones have it. What happens before it has counted its first session waits for that.
 */
import { getParams } from "#core/utils/app-utils.ts";
import { devicePlugins } from "../bridge.ts";
import { selectByPlatform } from "../platform/platform-switch.ts";
import { ReportGate } from "./report-gate.ts";

const LEVEL_EVENTS = { 12: "LEVEL_12", 50: "LEVEL_UP_50", 85: "LEVEL_UP_85", 100: "LEVEL_UP_100" } as const;
const PURCHASE_EVENTS = { 1: "FIRST_PURCHASE", 2: "SECOND_PURCHASE", 3: "THIRD_PURCHASE" } as const;

type AttributionEvent =
  | "FIRST_OPEN"
  | "PURCHASE"
  | (typeof PURCHASE_EVENTS)[keyof typeof PURCHASE_EVENTS]
  | (typeof LEVEL_EVENTS)[keyof typeof LEVEL_EVENTS];

interface Revenue {
  revenue: number;
  currency: string;
}

interface AttributionService {
  /** Starts the service for the player, or lets it go on. */
  initializeAttribution(externalId: string): void;
  /** The player doesn't want it, or not any more. */
  stop(): void;
  /** The count tells the player's first purchase from later ones. */
  trackPurchase(revenue: number, currency: string, purchaseCount: number | null | undefined): void;
  trackFirstOpen(): void;
  trackLevelUp(level: number): void;
}

const gate = new ReportGate();
let isWanted = false;
let isStarted = false;
let hasSession = false;

/** The service counts a session each time that the app comes back, also when the player wants it no more. */
const updateGate = () => {
  if (!isWanted) gate.close();
  else if (hasSession) gate.open();
  else gate.hold();
};

const track = (event: AttributionEvent | undefined, revenue?: Revenue) => {
  const token = event && getParams(import.meta.env.VITE_ATTRIBUTION_EVENT_TOKENS ?? "")[event];
  if (token) gate.pass(() => devicePlugins().attribution?.trackEvent({ token, ...revenue }));
};

const at = <Event>(events: Readonly<Record<number, Event>>, count: number): Event | undefined =>
  events[count];

const native: AttributionService = {
  initializeAttribution(externalId) {
    const { attribution } = devicePlugins();
    const appToken = import.meta.env.VITE_ATTRIBUTION_APP_TOKEN;
    if (!attribution || !appToken) return;
    isWanted = true;
    updateGate();
    if (isStarted) return attribution.setEnabled(true);
    isStarted = true;
    attribution.readOpenAdvertisingId();
    attribution.addGlobalCallbackParameter("external_user_id", externalId);
    const onSessionTracked = () => {
      hasSession = true;
      updateGate();
    };
    attribution.start({ appToken, environment: "production", onSessionTracked });
  },
  stop() {
    isWanted = false;
    updateGate();
    if (isStarted) devicePlugins().attribution?.setEnabled(false);
  },
  trackPurchase(revenue, currency, purchaseCount) {
    track("PURCHASE", { revenue, currency });
    track(at(PURCHASE_EVENTS, purchaseCount ?? 0), { revenue, currency });
  },
  trackFirstOpen: () => track("FIRST_OPEN"),
  trackLevelUp: (level) => track(at(LEVEL_EVENTS, level)),
};

const nothing = () => {};

const browser: AttributionService = {
  initializeAttribution: nothing,
  stop: nothing,
  trackPurchase: nothing,
  trackFirstOpen: nothing,
  trackLevelUp: nothing,
};

const log = (report: string) => gate.pass(() => console.log(`[Adjust] ${report}`));

const development: AttributionService = {
  initializeAttribution(externalId) {
    gate.open();
    log(`initialize. externalId: ${externalId}`);
  },
  stop: () => gate.close(),
  trackPurchase: (revenue, currency, purchaseCount) =>
    log(`trackPurchase - numberOfPurchase: ${purchaseCount} revenue: ${revenue}, currency: ${currency}`),
  trackFirstOpen: () => log("trackFirstOpen"),
  trackLevelUp: (level) => log(`Track level up: ${level}`),
};

export const AttributionService = selectByPlatform(native, browser, development);
