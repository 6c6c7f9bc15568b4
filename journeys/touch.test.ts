/** What fingers and keys do when they aren't alone, and when something lies over the page. */
import type { Locator, Page } from "playwright-core";
import { expect, it } from "vitest";
import texts from "#assets/texts/en.json";
import { accountOf, bringLuck, cardOf, enterGame, fingersOn, openApp, scrollTo, sees } from "./player.ts";

/**
 * These games draw their button within their own frame, where a locator of the page itself doesn't
 * reach.
 */
const spinOfGame = (page: Page) => page.frameLocator("#slot").locator("button.spin");

/** A player with one thumb on the reels, where it has slid a little, who taps with another finger. */
async function restThumb(page: Page) {
  // Finger 1 goes down at 300 and slides in five steps of 10, from 290 to 250. It is never lifted,
  // so every tap of the returned function is made by a second finger while the first is still
  // down.
  const fingers = await fingersOn(page);
  await fingers.press(1, 300, 150);
  for (let x = 290; x > 240; x -= 10) await fingers.move(1, x, 150);
  return async (target: Locator) => {
    // Until it stands still and nothing lies over it.
    await target.click({ trial: true });
    // The middle of the target is touched: a box at 100, 200 that is 60 wide and 40 high gets the
    // finger at 130, 220. The place is measured for each tap, as a target may have moved since the
    // last one.
    const { x, y, width, height } = (await target.boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };
    await fingers.press(2, x + width / 2, y + height / 2);
    await fingers.lift(2);
  };
}

it.each([
  { game: "of the app", gameId: 2, spin: (page: Page) => page.locator("#spin-button") },
  { game: "of the game", gameId: 1, spin: spinOfGame },
  { game: "of a game with its own page", gameId: 9, spin: spinOfGame },
])("spins by a button $game while a thumb rests on the reels", async ({ gameId, spin }) => {
  bringLuck();
  const page = await openApp({ hasTouch: true, isMobile: true });
  await enterGame(page, gameId);
  const { user } = await accountOf(page);
  // A copy of the number, while the user is the server's living record. Comparing the two later
  // shows whether a bet was made.
  const { credits } = user;
  const tap = await restThumb(page);
  await tap(page.locator("#menu-icon"));
  // The switch proves that a tap on the page's own controls arrives, too. The menu is closed again
  // before the spin, so that it can't lie over the button.
  await tap(page.locator("label[for=sound-switch]"));
  await expect.poll(() => page.locator("#sound-switch").isChecked()).toBe(false);
  await tap(page.locator("#menu-icon"));
  await page.locator("#game-menu").waitFor({ state: "hidden" });
  await tap(spin(page));
  await expect.poll(() => user.credits).toBeLessThan(credits);
});

it("bets nothing by keys under a popup that came by itself, and goes on when it is gone", async () => {
  const page = await openApp();
  await enterGame(page, 1);
  const { user } = await accountOf(page);
  const { credits } = user;
  await page.mouse.click(300, 150);
  // Only the browser's event is played. The connection itself stays, so a bet made under the popup
  // would still reach the server and change the credits.
  const tellOfNetwork = (event: "offline" | "online") =>
    page.evaluate((name) => void dispatchEvent(new Event(name)), event);

  await tellOfNetwork("offline");
  await sees(page, texts["popups.offline.title"]);
  await page.keyboard.press(" ");
  // That nothing happens can't be polled for, so a bet gets a second to arrive. Then the focus
  // moves on and the space bar is tried from there.
  await page.waitForTimeout(1000);
  await page.keyboard.press("Tab");
  await page.keyboard.press(" ");
  expect(user.credits).toBe(credits);

  await tellOfNetwork("online");
  await page.getByText(texts["popups.offline.title"]).waitFor({ state: "detached" });
  await page.keyboard.press(" ");
  // A spin may win more than it costs, so any change of the credits will do.
  await expect.poll(() => user.credits).not.toBe(credits);
});

it("keeps the keys within a popup", async () => {
  const page = await openApp();
  await cardOf(page, 1).waitFor();
  await scrollTo(page, 1_000_000);
  await cardOf(page, 15).click();
  await sees(page, texts["popups.blacklisted.game.start.error"]);
  const ok = page.getByRole("button", { name: texts["common.ok"] });
  // While an element around the button is inert, the button can't take the focus. The keys have to
  // wait until there is none.
  await expect.poll(() => ok.evaluate((button) => button.closest("[inert]"))).toBeNull();
  // Forwards twice and back once: the focus would leave the popup if it weren't led around.
  for (const key of ["Tab", "Tab", "Shift+Tab"]) {
    await page.keyboard.press(key);
    expect(await page.evaluate(() => document.activeElement?.textContent)).toContain(texts["common.ok"]);
  }
  await page.keyboard.press("Enter");
  await ok.waitFor({ state: "detached" });
});

it("keeps the console in its place when the browser leads the eye to a button that is out of sight", async () => {
  const page = await openApp();
  await enterGame(page, 2);
  const spin = page.locator("#spin-button");
  // The box is measured from the edge of the window, so any scrolling of what holds the console
  // would show as a difference below.
  const place = await spin.boundingBox();
  await page
    .locator("#bet-select button")
    .last()
    .evaluate((button) => button.scrollIntoView());
  expect(await spin.boundingBox()).toEqual(place);
});
