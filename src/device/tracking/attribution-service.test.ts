/*
 * Takes the phone's attribution service through its life with a fake plugin: before the start,
 * waiting for a session, running and stopped. Milestones that come while it waits are sent in
 * order later; those dropped by a stop stay lost.
 */
import { afterEach, expect, it, vi } from "vitest";
import { installFakeBridge } from "../fake-bridge.ts";
import type { AttributionPlugin } from "../outside-service-plugins.ts";

afterEach(() => {
  vi.unstubAllGlobals();
  vi.unstubAllEnvs();
});

it("tells a phone's service of milestones: in their order, each by its token, and as long as the player agrees", async () => {
  vi.resetModules();
  vi.stubEnv("MODE", "native");
  vi.stubEnv("VITE_ATTRIBUTION_APP_TOKEN", "app");
  vi.stubEnv(
    "VITE_ATTRIBUTION_EVENT_TOKENS",
    "FIRST_OPEN=open&PURCHASE=buy&SECOND_PURCHASE=buy2&LEVEL_12=l12&LEVEL_UP_100=l100",
  );
  // Will hold the callback that the service hands to start, so the test decides when a session
  // counts.
  let countSession = () => {};
  const attribution = {
    readOpenAdvertisingId: vi.fn(),
    addGlobalCallbackParameter: vi.fn(),
    start: vi.fn<AttributionPlugin["start"]>(({ onSessionTracked }) => {
      countSession = onSessionTracked;
    }),
    trackEvent: vi.fn(),
    setEnabled: vi.fn(),
  };
  installFakeBridge({ attribution });
  const { AttributionService } = await import("./attribution-service.ts");
  // splice(0) empties the recorded calls, so each check sees only what came since the last one.
  const told = () => attribution.trackEvent.mock.calls.splice(0).map(([event]) => event);

  AttributionService.trackLevelUp(100);
  // Closes the gate before anything has started, so the level 100 from above doesn't turn up
  // later.
  AttributionService.stop();
  AttributionService.initializeAttribution("player-7");
  AttributionService.trackFirstOpen();
  AttributionService.trackPurchase(5, "EUR", 2);
  expect(told()).toEqual([]);
  countSession();
  const price = { revenue: 5, currency: "EUR" };
  expect(told()).toEqual([{ token: "open" }, { token: "buy", ...price }, { token: "buy2", ...price }]);
  expect(attribution.addGlobalCallbackParameter).toHaveBeenCalledWith("external_user_id", "player-7");

  // Of these levels only 12 and 100 have an event.
  for (const level of [11, 12, 13, 99, 100]) AttributionService.trackLevelUp(level);
  AttributionService.trackPurchase(5, "EUR", 4);
  expect(told()).toEqual([{ token: "l12" }, { token: "l100" }, { token: "buy", ...price }]);

  AttributionService.stop();
  // A session counted after the stop must not open the gate again.
  countSession();
  AttributionService.trackPurchase(5, "EUR", 5);
  expect(told()).toEqual([]);
  expect(attribution.setEnabled).toHaveBeenLastCalledWith(false);
});
