/**
 * Tells the analytics service which screens players see, and a few events. What happens before players have said
 * whether they want that waits for their answer.
 */
import { loadScript } from "#core/utils/load-script.ts";
import { devicePlugins } from "../bridge.ts";
import { selectByPlatform } from "../platform/platform-switch.ts";
import { type GoogleConsents, NOTHING } from "./google-consents-records.ts";
import { ReportGate } from "./report-gate.ts";

declare global {
  interface Window {
    /** Commands to the service's script, which works them off when it has come. */
    dataLayer?: unknown[];
  }
}

type EventData = Readonly<Record<string, string | number>>;

interface PlatformAnalytics {
  initialize(): void;
  trackView(name: string): void;
  identify(externalId: string): void;
  trackEvent(name: string, data?: EventData): void;
  setGoogleConsents(consents: GoogleConsents): void;
}

const toModes = (consents: GoogleConsents, given: string, denied: string) =>
  Object.fromEntries(Object.entries(consents).map(([name, isGiven]) => [name, isGiven ? given : denied]));

/** "ad_storage" is AD_STORAGE for the phone's service. */
const toAnalyticsConsentModes = (consents: GoogleConsents) =>
  Object.fromEntries(
    Object.entries(toModes(consents, "GRANTED", "DENIED")).map(([name, mode]) => [name.toUpperCase(), mode]),
  );

const native: PlatformAnalytics = {
  initialize: () => devicePlugins().analytics?.initialize(),
  trackView: (name) => devicePlugins().analytics?.trackView(name),
  identify: (externalId) => devicePlugins().analytics?.identify(externalId),
  trackEvent: (name, data) => devicePlugins().analytics?.trackEvent(name, data),
  setGoogleConsents(consents) {
    const { analytics } = devicePlugins();
    analytics?.setConsentModes(toAnalyticsConsentModes(consents));
    analytics?.setEnabled(consents.analytics_storage);
  },
};

const { VITE_ANALYTICS_SCRIPT_ADDRESS: scriptAddress, VITE_ANALYTICS_MEASUREMENT_ID: measurementId } =
  import.meta.env;

/** The script knows a command by its being the arguments of a call. */
function command(..._: unknown[]) {
  if (!scriptAddress || !measurementId) return;
  window.dataLayer ??= [];
  // biome-ignore lint/complexity/noArguments: a list would be data to the script
  window.dataLayer.push(arguments);
}

const browser: PlatformAnalytics = {
  initialize() {
    if (!scriptAddress || !measurementId) return;
    command("consent", "default", toModes(NOTHING, "granted", "denied"));
    command("js", new Date());
    // A link can have left a secret in the page's address.
    command("config", measurementId, { send_page_view: false, page_location: location.origin });
    loadScript(scriptAddress).catch(() => {});
  },
  trackView: (name) => command("event", "screen_view", { screen_name: name }),
  identify: (externalId) => command("set", { user_id: externalId }),
  trackEvent: (name, data) => command("event", name, data),
  setGoogleConsents(consents) {
    command("consent", "update", toModes(consents, "granted", "denied"));
    // By itself it would go on to tell when the player leaves.
    Object.assign(window, { [`ga-disable-${measurementId}`]: !consents.analytics_storage });
  },
};

const development: PlatformAnalytics = {
  initialize: () => console.log("[GoogleAnalytics] initialize"),
  trackView: (name) => console.log(`[GoogleAnalytics] view:${name} `),
  identify: (externalId) => console.log(`[GoogleAnalytics] identify externalId:${externalId}`),
  trackEvent: (name, data) => console.log(`[GoogleAnalytics] trackEvent:${name} data:`, data),
  setGoogleConsents: () => console.log("[GoogleAnalytics] setGoogleConsents"),
};

const platform = selectByPlatform(native, browser, development);
const gate = new ReportGate();
let isInitialized = false;

export const AnalyticsService = {
  trackView: (name: string) => gate.pass(() => platform.trackView(name)),
  trackEvent: (name: string, data?: EventData) => gate.pass(() => platform.trackEvent(name, data)),
  identify: (externalId: string) => gate.pass(() => platform.identify(externalId)),

  /** Only who has agreed is measured, until the consent is withdrawn. */
  setGoogleConsents(consents: GoogleConsents) {
    const isAllowed = consents.analytics_storage;
    if (isAllowed && !isInitialized) {
      isInitialized = true;
      platform.initialize();
    }
    if (isInitialized) platform.setGoogleConsents(consents);
    if (isAllowed) gate.open();
    else gate.close();
  },
};
