// @vitest-environment jsdom
import { afterEach, expect, it, vi } from "vitest";
import { deviceEvents } from "../device-events.ts";
import { getDisplayProperties } from "../display.ts";
import { browserDevice } from "./browser-device.ts";

afterEach(() => vi.unstubAllGlobals());

// The tablet layout holds at 960×550 and is lost with one pixel less in width or height. A tablet
// of density 2 gets the image factor 4, one of density 1 gets 2.
it.each([
  { width: 960, height: 550, ratio: 2, hasTabletLayout: true, imageFactor: 4 },
  { width: 1280, height: 800, ratio: 1, hasTabletLayout: true, imageFactor: 2 },
  { width: 959, height: 800, ratio: 3, hasTabletLayout: false, imageFactor: 2 },
  { width: 960, height: 549, ratio: 3, hasTabletLayout: false, imageFactor: 2 },
])("sees a $width×$height screen of density $ratio as the sheets do", ({ ratio, ...display }) => {
  vi.stubGlobal("innerWidth", display.width);
  vi.stubGlobal("innerHeight", display.height);
  vi.stubGlobal("devicePixelRatio", ratio);
  expect(getDisplayProperties()).toEqual(display);
});

it("is the same device at the next start", async () => {
  // The first call stores 16 random bytes as 32 hex digits, and the second must find them there.
  const { identifier } = await browserDevice.getProperties();
  expect(identifier).toMatch(/^[0-9a-f]{32}$/);
  expect((await browserDevice.getProperties()).identifier).toBe(identifier);
});

it("completes a browser's language by its country", async () => {
  vi.stubGlobal("navigator", { language: "de" });
  expect(await browserDevice.getLocale()).toBe("de-DE");
});

it("takes the browser's back button once for each time the player has touched the app", async () => {
  let presses = 0;
  deviceEvents.on("BACK_BUTTON_PRESS", () => presses++);
  browserDevice.initialize();
  // The popstate event comes later than the call of back(), so the helper waits for it. Its
  // listener is added after the device's, so the press is counted by then.
  const back = () =>
    new Promise((resolve) => {
      window.addEventListener("popstate", resolve, { once: true });
      history.back();
    });
  window.dispatchEvent(new Event("pointerdown"));
  window.dispatchEvent(new Event("pointerdown"));
  await back();
  // The second touch laid no second entry, so the page and one entry make 2. Going back leaves
  // that entry ahead, and the next touch replaces it: the length stays 2.
  expect([presses, history.length]).toEqual([1, 2]);
  window.dispatchEvent(new Event("pointerdown"));
  await back();
  expect([presses, history.length]).toEqual([2, 2]);
});
