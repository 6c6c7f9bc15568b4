/*
 * Follows the consent gate of the analytics service, once on a phone and once in a browser. Views
 * told before an answer wait for it: a yes sends them, a no drops them. The platform depends on
 * the stubbed MODE, so the service is imported only after the stubs are set.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { installFakeBridge } from "../fake-bridge.ts";
import { NOTHING } from "./google-consents-records.ts";

/**
 * analytics_storage alone opens the gate, so the other consents can stay denied.
 */
const GIVEN = { ...NOTHING, analytics_storage: true };

// The service picks its platform and keeps isInitialized at module level, so each test needs a
// fresh copy.
beforeEach(() => vi.resetModules());
afterEach(() => {
  vi.unstubAllGlobals();
  vi.unstubAllEnvs();
});

it("tells a phone's service the consents in its own words, and no view against them", async () => {
  vi.stubEnv("MODE", "native");
  const calls: unknown[][] = [];
  // Notes the operation's name followed by its arguments, in one list, so that the order across
  // operations can be checked.
  const note =
    (name: string) =>
    (...values: unknown[]) =>
      void calls.push([name, ...values]);
  const operations = ["initialize", "trackView", "identify", "trackEvent", "setConsentModes", "setEnabled"];
  installFakeBridge({ analytics: Object.fromEntries(operations.map((name) => [name, note(name)])) as never });
  const { AnalyticsService } = await import("./analytics-service.ts");
  AnalyticsService.trackView("page:bootup");
  AnalyticsService.setGoogleConsents(GIVEN);
  AnalyticsService.setGoogleConsents(NOTHING);
  AnalyticsService.trackView("page:lobby");
  const denied = { ANALYTICS_STORAGE: "DENIED", AD_STORAGE: "DENIED", AD_USER_DATA: "DENIED" };
  const modes = { ...denied, AD_PERSONALIZATION: "DENIED" };
  // The held view comes only after setEnabled, when the gate opens. The second answer denies all
  // modes, and page:lobby doesn't arrive.
  expect(calls).toEqual([
    ["initialize"],
    ["setConsentModes", { ...modes, ANALYTICS_STORAGE: "GRANTED" }],
    ["setEnabled", true],
    ["trackView", "page:bootup"],
    ["setConsentModes", modes],
    ["setEnabled", false],
  ]);
});

it("loads the browser's service only for who agrees, and tells it nothing of the page's address", async () => {
  vi.stubEnv("MODE", "production");
  vi.stubEnv("VITE_ANALYTICS_SCRIPT_ADDRESS", "/analytics.js");
  vi.stubEnv("VITE_ANALYTICS_MEASUREMENT_ID", "G-1");
  const loadScript = vi.fn(async () => {});
  vi.doMock("#core/utils/load-script.ts", () => ({ loadScript }));
  // A bare object as window shows that neither a command nor a disabling flag is written before
  // the player agrees.
  const page: { dataLayer?: ArrayLike<unknown>[] } = {};
  vi.stubGlobal("window", page);
  vi.stubGlobal("location", { origin: "https://quillora.example", search: "?value=secret" });
  const { AnalyticsService } = await import("./analytics-service.ts");
  AnalyticsService.trackView("page:lobby");
  AnalyticsService.setGoogleConsents(NOTHING);
  expect([page, loadScript.mock.calls]).toEqual([{}, []]);

  AnalyticsService.setGoogleConsents(GIVEN);
  AnalyticsService.trackView("popup:xp");
  expect(loadScript).toHaveBeenCalledExactlyOnceWith("/analytics.js");
  // A command is an arguments object, so it is turned into a list for the comparison.
  const commands = (page.dataLayer ?? []).map((command) => Array.from(command));
  expect(commands.at(-1)).toEqual(["event", "screen_view", { screen_name: "popup:xp" }]);
  // The refusal has dropped page:lobby, and the later yes must not bring it back.
  expect(JSON.stringify(commands)).not.toMatch(/secret|page:lobby/);
});
