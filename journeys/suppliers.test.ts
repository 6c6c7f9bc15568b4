/** One game of each supplier, each with its own language. */
import { expect, it } from "vitest";
import { accountOf, bringLuck, enterGame, leaveGame, openApp, sees, strip } from "./player.ts";

const BET = 50;

it.each([
  { supplier: "brassmoor", gameId: 1 },
  { supplier: "tessaline_play", gameId: 9 },
  { supplier: "ostrevo", gameId: 14 },
])("bets, wins and leaves a game of $supplier", async ({ gameId }) => {
  bringLuck();
  const page = await openApp();
  await enterGame(page, gameId);
  const { user } = await accountOf(page);
  const before = user.credits;
  await page.keyboard.press(" ");
  await expect.poll(() => user.credits).toBe(before - BET);
  await expect.poll(() => user.credits, { timeout: 15_000 }).toBe(before + BET);
  await sees(page, user.credits.toLocaleString("en"));
  await leaveGame(page);
  await strip(page).waitFor();
  await expect.poll(() => page.locator("#slot").count()).toBe(0);
});

it("offers the bets that the app itself knows, in the first game as well", async () => {
  const page = await openApp();
  await enterGame(page, 14);
  const { user } = await accountOf(page);
  const before = user.credits;
  await page.locator("#bet-controls").click();
  await page.locator("#bet-select").getByText("200", { exact: true }).click();
  await page.locator("#bet-controls").getByText("200").waitFor();
  await page.keyboard.press(" ");
  await expect.poll(() => user.credits).toBe(before - 200);
});
