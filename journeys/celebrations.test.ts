/** What happens over a game when something great has been won in it. */
import type { Page } from "playwright-core";
import { expect, it } from "vitest";
import { accountOf, bringLuck, enterGame, openApp } from "./player.ts";

const celebration = (page: Page) => page.locator("#celebration");

it("celebrates a big win, and lets touches through to the game", async () => {
  bringLuck("great");
  const page = await openApp();
  const game = await enterGame(page, 11);
  const { user } = await accountOf(page);
  // A copy of the number, while `user` stays the live record that is read again at the end.
  const before = user.credits;
  const bet = Number(await game.locator(".bet output").textContent());
  await game.locator("button.spin").click();

  // This win is 90 times the bet: a bet of 50 would be celebrated with "4,500".
  const amount = celebration(page).getByText((90 * bet).toLocaleString("en-US"), { exact: true });
  // Being in the document is enough here; whether the amount already counts as visible during its
  // entrance doesn't matter.
  await amount.first().waitFor({ state: "attached" });
  // Whoever touches the amount goes on looking at it.
  await celebration(page).locator("[class*=shape-big]").click();
  expect(await celebration(page).count()).toBe(1);
  // The celebration still lies over the game, so this click works only if it lets touches pass.
  // The new round then has to end it.
  await game.locator("button.spin").click();
  await celebration(page).waitFor({ state: "detached" });
  await expect.poll(() => user.credits).toBeGreaterThan(before);
});

it("waits with a big win until the player comes back from the shop, whose touches never spin", async () => {
  bringLuck("great");
  const page = await openApp();
  // This one can't be told to stand still.
  const game = await enterGame(page, 9);
  let spins = 0;
  page.on("request", (request) => {
    if (request.url().endsWith("/spin") && request.method() === "POST") spins += 1;
  });
  // The place of the button is measured while nothing covers it. Later clicks go to these
  // coordinates whatever lies there, whereas a click on the locator would wait until the button
  // can be reached.
  const spinButton = await game.locator("button.spin").boundingBox();
  const spinHastily = async () => {
    await page.mouse.click((spinButton?.x ?? 0) + 20, (spinButton?.y ?? 0) + 10);
    await page.keyboard.press(" ");
  };
  await game.locator("button.spin").click();
  await page.locator("[class*=shop-buttons] > button").last().click();
  const shop = page.locator("[class*=coinpack]").first();
  await shop.waitFor();
  await game.getByText("Win: 4,500").waitFor();
  await game.locator("button.more:enabled").waitFor();
  // The round is over and another could begin, but the shop is open: this key must neither spin
  // nor close it, and the celebration has to wait.
  await page.keyboard.press(" ");
  expect([await shop.isVisible(), await celebration(page).count()]).toEqual([true, 0]);

  await page.locator("[class*=round-smaller-close]").first().click();
  await page.locator("[class*=slide-up-leave]").waitFor();
  // Click and key come while the shop is still sliding away. Neither may reach the game, so the
  // count stays at the one spin made before the shop was opened.
  await spinHastily();
  await celebration(page).getByText("4,500").first().waitFor({ state: "attached" });
  expect(spins).toBe(1);
});
