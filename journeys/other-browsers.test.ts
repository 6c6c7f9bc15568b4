/** What other browsers do otherwise: labels, windows, the drawing of copies. */
import { expect, it, onTestFinished, vi } from "vitest";
import texts from "#assets/texts/en.json";
import { wait } from "#core/time/wait.ts";
import { otherBrowsers } from "./other-browsers.ts";
import { server } from "./player.ts";

/** What can be touched of the kind, with the text in it. */
function findPlace(selector: string, text: string) {
  for (const element of document.querySelectorAll(selector)) {
    const { x, y, width, height } = element.getBoundingClientRect();
    const place = { x: x + width / 2, y: y + height / 2 };
    const onTop = document.elementFromPoint(place.x, place.y);
    const isOpen = onTop && (element.contains(onTop) || onTop.contains(element)) && !onTop.closest("[inert]");
    if (isOpen && element.textContent?.includes(text)) return place;
  }
  return null;
}

/** In bytes, the oldest first. */
async function sizesOfPictures() {
  const store = await caches.open("SCREENSHOTS");
  const addresses = (await store.keys()).filter(({ url }) => url.includes("full"));
  return Promise.all(
    addresses.map(async (address) => (await (await store.match(address))?.blob())?.size ?? 0),
  );
}

/** From 0 to 255, in the small copy of the last picture. */
async function redInLowerRight() {
  const store = await caches.open("SCREENSHOTS");
  const address = (await store.keys()).findLast(({ url }) => url.includes("small"));
  const file = address && (await (await store.match(address))?.blob());
  const picture = file && (await createImageBitmap(file));
  const pen = document.createElement("canvas").getContext("2d");
  if (!picture || !pen) return;
  pen.drawImage(picture, 10 - picture.width, 10 - picture.height);
  return pen.getImageData(0, 0, 1, 1).data[0];
}

const PATIENCE = { timeout: 30_000, interval: 200 };
const TAP_PAUSE_MS = 600;

it.for(otherBrowsers)("lets a new player in, and play, in $name", async ({ start }, { skip }) => {
  if (!start) return skip("This machine doesn't have it");
  const browser = await start();
  onTestFinished(browser.close);
  const find = (selector: string, text = "") =>
    vi.waitFor(async () => {
      const place = await browser.ask(findPlace, selector, text);
      if (!place) throw new Error(`Nothing can be touched that is ${selector} ${text}`);
      return place;
    }, PATIENCE);
  async function tap(selector: string, text?: string) {
    await find(selector, text);
    // It may still be moving.
    await wait(TAP_PAUSE_MS);
    const { x, y } = await find(selector, text);
    await browser.tap(x, y);
  }

  // Whom the server doesn't know begins anew, with the terms.
  const refusal = { status: 401, info: { type: "unauthorized" as const } };
  server.control.disturb("v2/logins/device", { refusal, times: 1 });
  await browser.open(server.address);
  await tap("button", texts["common.playNow"]);
  await tap("[for=terms_and_conditions]");
  await tap("button", texts["common.letsgo"]);

  const card = "[class*=game-spacer]:has(img[src*='/games/2/'])";
  await tap(`${card} label`);
  await find(`${card} input:checked ~ label`);
  await tap(card);
  await tap("#spin-button");
  await find("body", "49,950");
  await find("#spin-button > [class*=spin-button_glow]");

  for (const count of [1, 2]) {
    await tap("[class*=screenshot-button_button]");
    await expect.poll(async () => (await browser.ask(sizesOfPictures)).length, PATIENCE).toBe(count);
  }
  const [first = 0, second = 0] = await browser.ask(sizesOfPictures);
  expect(first / second).toBeCloseTo(1, 1);
  // The game is there as a whole: beside its bright reels lies the sea.
  expect(await browser.ask(redInLowerRight)).toBeLessThan(40);
});
