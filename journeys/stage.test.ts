/*
 * Checks how overlays and popups move over one another, and what the player sees when the network
 * goes. The first test runs on a gallery page that a Vite server of its own delivers, once for
 * each of two screen sizes, and the second on the app itself. Movements are measured from inside
 * the page, by watching for the element that keeps touches away while a screen moves. The Vite
 * server has to listen before the address of the stage can be built, and it is closed after the
 * last test.
 */
import type { Page } from "playwright-core";
import { createServer } from "vite";
import { afterAll, expect, it } from "vitest";
import english from "#assets/texts/en.json";
import { openApp, PHONE, press, sees, server } from "./player.ts";

// The gallery opens screens that a player meets only by and by.
const gallery = await createServer({ server: { port: 0 }, logLevel: "error" });
// Port 0 lets the system choose a free port, so the address is known only once the server listens.
await gallery.listen();
afterAll(() => gallery.close());
const stage = new URL(
  "/src/gallery/stage.html?page=/src/overlays/stage-gallery.tsx",
  gallery.resolvedUrls?.local[0],
).href;

/** Presses a button that moves a screen: from which height, and for how many milliseconds no touch reaches anything. */
async function pressAndWait(page: Page, name: string) {
  // Not awaited here: the observer has to be in place before the button is pressed, while its
  // promise is fulfilled only after the movement.
  const movement = page.evaluate(
    () =>
      new Promise<{ from: number; guardedMs: number }>((resolve) => {
        let start: { from: number; at: number } | undefined;
        // The callback runs whenever nodes are added or removed anywhere in the body. It notes the
        // first time the blocker is there and resolves as soon as it is gone: there at 1,000 ms
        // and gone at 1,650 ms gives 650.
        new MutationObserver((_, observer) => {
          // With several blockers the last in the document counts.
          const screen = [...document.querySelectorAll("[class*=full-blocker]")].at(-1);
          if (screen) start ??= { from: screen.getBoundingClientRect().y, at: performance.now() };
          else if (start) {
            observer.disconnect();
            resolve({ from: start.from, guardedMs: performance.now() - start.at });
          }
        }).observe(document.body, { childList: true, subtree: true });
      }),
  );
  await press(page, name);
  return movement;
}

it.each([PHONE, { width: 1280, height: 800 }])(
  "opens an overlay, a popup over it and another in its place, and closes them, on $width × $height",
  async (viewport) => {
    const page = await openApp({ viewport }, stage);
    const sounds: string[] = [];
    page.on("request", (request) => {
      // Takes the name of a sound from its address: /error-Ab12.wav gives error. Other requests
      // don't match, and the empty array leaves the name undefined.
      const [, sound] = /\/(\w+)-\w+\.wav$/.exec(request.url()) ?? [];
      if (sound) sounds.push(sound);
    });
    const settings = page.getByText(english["overlays.preferences.title"]);
    const quit = page.getByText(english["popups.quitApp.title"]);
    const purchaseError = page.getByText(english["popups.iapError.headline"]);

    // For more than 600 ms a hasty second tap must not reach what lies below.
    expect((await pressAndWait(page, "overlay")).guardedMs).toBeGreaterThan(600);
    await settings.waitFor();

    // A popup starts one whole screen height above the top edge, at -800 on a screen of 800. After
    // the movement its text must lie below that edge.
    const aboveTheScreen = -viewport.height;
    expect((await pressAndWait(page, "popup")).from).toBeCloseTo(aboveTheScreen);
    expect((await quit.boundingBox())?.y).toBeGreaterThan(0);
    expect(await settings.isVisible()).toBe(true);

    await press(page, "another popup");
    await purchaseError.waitFor();
    // Counting doesn't wait, but the new popup already stands. It has taken the place of the first
    // without a movement that blocks touches.
    expect(await page.locator("[class*=full-blocker]").count()).toBe(0);
    expect(await quit.count()).toBe(0);
    await expect.poll(() => sounds).toContain("error");

    await press(page, english["common.ok"]);
    // The first popup was taken out of the page, not given up: it comes back when the one that
    // replaced it is closed.
    await quit.waitFor();
    expect((await pressAndWait(page, english["common.cancel"])).guardedMs).toBeGreaterThan(600);
    expect(await quit.count()).toBe(0);
    await pressAndWait(page, "hide overlay");
    expect(await settings.count()).toBe(0);
  },
);

it("tells the player when the network is gone, until it is back", async () => {
  // Starting on an empty page gives time to listen for the picture before the app asks for
  // anything.
  const page = await openApp({}, "about:blank");
  // What draws the message comes a moment after the first page, and fetches its picture at once.
  const picture = page.waitForResponse(/bg-yellow-no-connection/);
  await page.goto(server.address);
  await picture;
  // Without the picture at hand the message could not be drawn properly, as nothing can be fetched
  // from here on.
  await page.context().setOffline(true);
  await sees(page, english["popups.offline.title"]);
  await page.context().setOffline(false);
  await page.getByText(english["popups.offline.title"]).waitFor({ state: "detached" });
});
