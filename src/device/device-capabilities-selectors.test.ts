/*
 * Runs the selectors on states from the real root reducer: one where no platform is known yet, one
 * in a browser and one on iOS.
 */
import { expect, it } from "vitest";
import { rootReducer } from "#app/lists/root-reducer.ts";
import type { Platform } from "#core/system/system-records.ts";
import { DeviceCapabilities } from "./device-capabilities-selectors.ts";

const start = rootReducer(undefined, { type: "START" });
const on = (platform: Platform) => start.update("system", (system) => ({ ...system, platform }));

it("offers rewards for ads, and sign-in services, only where they exist", () => {
  // The four answers stand in this order: video ads, Facebook, Apple, Google.
  const offers = (state: typeof start) => [
    DeviceCapabilities.videoAds(state),
    ...Object.values(DeviceCapabilities.loginCapabilities(state)),
  ];
  expect(offers(start)).toEqual([false, false, false, false]);
  expect(offers(on("browser"))).toEqual([false, false, false, true]);
  expect(offers(on("ios"))).toEqual([true, true, true, true]);
});
