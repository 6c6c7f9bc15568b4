import type { Page } from "playwright-core";
import { expect, it } from "vitest";
import {
  accountOf,
  cardOf,
  close,
  declineTour,
  highlighted,
  leaveGame,
  openApp,
  sees,
  server,
} from "./player.ts";

/** What the next highlight lifts out of the screen, once it can be touched. */
const follow = (page: Page, element: string) => highlighted(page).locator(element).first().click();

it("leads a high roller to the first table, and asks for the level at each start", async () => {
  const page = await openApp();
  await cardOf(page, 1).waitFor();
  const player = await accountOf(page);
  // An app that still runs would be told of the bundles, and the next start no more.
  await page.goto("about:blank");
  Object.assign(player.user, { levelId: 8, tickets: 5, credits: 5_000_000 });
  await page.goto(server.address);
  await sees(page, "High Roller bundles are now available!");
  await page.getByRole("button", { name: "Let’s go!" }).click();
  await follow(page, "[role=button], button");
  await follow(page, "[class*=highroller-bundle-card_card]");
  await follow(page, "button");
  await sees(page, "Pick a slot!");
  expect(player.highrollerLevels.get(1)).toBe(1);
  // A tap beside it ends the tour.
  await page.mouse.click(60, 300);

  // The second level costs tickets.
  await page.getByRole("button", { name: "Unlock level 2" }).click();
  await page.getByRole("button", { name: "Unlock", exact: true }).click();
  await page.getByRole("button", { name: "Unlock level 3" }).waitFor();
  expect([player.highrollerLevels.get(1), player.user.tickets]).toEqual([2, 0]);
  await close(page);

  await page.getByRole("button", { name: "All", exact: true }).click();
  const levels = page.locator("[class*=highroller-level-row_row]");
  await cardOf(page, 2).click();
  await levels.nth(1).locator("[role=button]").first().click();
  const game = page.frameLocator("#slot");
  await game.locator(".reels").waitFor();
  const session = server.world.gameSessions.of(player);
  expect(session).toMatchObject({ highrollerLevel: 2, bets: { minBet: 500 } });
  await page.locator("[class*=highroller-badge_slot-ui]").waitFor();

  await leaveGame(page);
  await declineTour(page);
  await cardOf(page, 2).click();
  await levels.first().waitFor();
  expect(await levels.count()).toBe(3);
});
