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
  const before = user.credits;
  const bet = Number(await game.locator(".bet output").textContent());
  await game.locator("button.spin").click();

  const amount = celebration(page).getByText((90 * bet).toLocaleString("en-US"), { exact: true });
  await amount.first().waitFor({ state: "attached" });
  // Whoever touches the amount goes on looking at it.
  await celebration(page).locator("[class*=shape-big]").click();
  expect(await celebration(page).count()).toBe(1);
  await game.locator("button.spin").click();
  await celebration(page).waitFor({ state: "detached" });
  await expect.poll(() => user.credits).toBeGreaterThan(before);
});
