import type { Page } from "playwright-core";
import { createServer } from "vite";
import { afterAll, expect, it } from "vitest";
import english from "#assets/texts/en.json";
import { openApp, PHONE, sees } from "./player.ts";

// The gallery opens screens that a player meets only by and by.
const gallery = await createServer({ server: { port: 0 }, logLevel: "error" });
await gallery.listen();
afterAll(() => gallery.close());
const stage = new URL(
  "/src/gallery/stage.html?page=/src/overlays/stage-gallery.tsx",
  gallery.resolvedUrls?.local[0],
).href;

const press = (page: Page, name: string) => page.getByRole("button", { name, exact: true }).click();

/** Presses a button that moves a screen, and gives for how many milliseconds no touch reaches anything. */
async function pressAndWait(page: Page, name: string) {
  const guarded = page.evaluate(
    () =>
      new Promise<number>((resolve) => {
        let start = 0;
        const watch = () => {
          const isGuarded = document.querySelector("[class*=full-blocker]") !== null;
          if (isGuarded) start ||= performance.now();
          else if (start) return resolve(performance.now() - start);
          requestAnimationFrame(watch);
        };
        watch();
      }),
  );
  await press(page, name);
  return guarded;
}

it.each([PHONE, { width: 1280, height: 800 }])(
  "opens an overlay, a popup over it and another in its place, and closes them, on $width × $height",
  async (viewport) => {
    const page = await openApp({ viewport }, stage);
    const sounds: string[] = [];
    page.on("request", (request) => {
      const [, sound] = /\/(\w+)-\w+\.wav$/.exec(request.url()) ?? [];
      if (sound) sounds.push(sound);
    });
    const settings = page.getByText(english["overlays.preferences.title"]);
    const quit = page.getByText(english["popups.quitApp.title"]);
    const purchaseError = page.getByText(english["popups.iapError.headline"]);

    expect(await pressAndWait(page, "overlay")).toBeGreaterThan(600);
    await settings.waitFor();

    await press(page, "popup");
    await quit.waitFor();
    const comingFrom = await quit.boundingBox();
    await expect.poll(() => page.locator("[class*=full-blocker]").count()).toBe(0);
    expect((await quit.boundingBox())?.y).toBeGreaterThan(comingFrom?.y ?? 0);
    expect(await settings.isVisible()).toBe(true);

    await press(page, "another popup");
    await purchaseError.waitFor();
    expect(await page.locator("[class*=full-blocker]").count()).toBe(0);
    expect(await quit.count()).toBe(0);
    expect(sounds).toContain("error");

    await press(page, english["common.ok"]);
    await quit.waitFor();
    expect(await pressAndWait(page, english["common.cancel"])).toBeGreaterThan(600);
    expect(await quit.count()).toBe(0);
    await pressAndWait(page, "hide overlay");
    expect(await settings.count()).toBe(0);
  },
);

it("tells the player when the network is gone, until it is back", async () => {
  const page = await openApp();
  // What draws the message comes a moment after the first page, and fetches its picture at once.
  await page.waitForFunction(() =>
    performance.getEntriesByType("resource").some(({ name }) => name.includes("/bg-yellow-no-connection")),
  );
  await page.context().setOffline(true);
  await sees(page, english["popups.offline.title"]);
  await page.context().setOffline(false);
  await page.getByText(english["popups.offline.title"]).waitFor({ state: "detached" });
});
