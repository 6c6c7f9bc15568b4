/** Two games compete for votes and spins, and the winner gives more than before. */
import type { Page } from "playwright-core";
import { expect, it } from "vitest";
import texts from "#assets/texts/en.json";
import { accountOf, cardOf, declineTour, leaveGame, openApp, sees, server, slideInFront } from "./player.ts";

/**
 * Several slides may share the decoration, and the spotlights tell the one of the battle. Being a
 * locator, it finds the slide again after the battle, when it leads to the result.
 */
const slide = (page: Page) =>
  slideInFront(page).locator("[class*=image-with-decoration_slide]:has([class*=spotlights])");
/**
 * The mark is part of a class name inside the opponent: the leading badge while the battle runs,
 * the laurel once it is decided. If several fit, the first is taken.
 */
const opponentWith = (page: Page, mark: string) =>
  page.locator(`[class*=opponent_]:has([class*=${mark}]) [role=button]`).first();

it("leads from the lobby into a game of the battle, on to its result, and lets players bet more in the winner", async () => {
  const page = await openApp();
  await cardOf(page, 1).waitFor();
  const player = await accountOf(page);
  // The battle starts while the lobby already stands, and the reload lets the app find it.
  server.control.startSlotBattle({ running: 45, counting: 1 });
  await page.reload();

  await slide(page).click();
  await sees(page, texts["overlays.slotbattle.headline"]);
  await opponentWith(page, "leading-badge").click();
  const reels = page.frameLocator("#slot").locator(".reels");
  await reels.waitFor();
  const battle = server.world.slotBattles.current();
  // A key pressed before the game is ready is lost, so each round of the poll presses again until
  // the battle counts a spin.
  const spinOn = async () => {
    await page.keyboard.press(" ");
    return battle?.spins.size;
  };
  await expect.poll(spinOn, { interval: 500 }).toBe(1);
  // Has to be read while the first session is open, as the measure for the winner. With a highest
  // bet of 500 here, at least 1,000 must be possible there.
  const maxBet = server.world.gameSessions.of(player)?.bets.maxBet ?? 0;
  await page.getByText(texts["popups.slotbattle.close.title"]).waitFor({ timeout: 60_000 });
  await page.getByRole("button", { name: texts["common.ok"] }).click();

  await leaveGame(page);
  await declineTour(page);
  await slide(page).click();
  await sees(page, texts["overlays.slotbattle.result.headline"]);
  await opponentWith(page, "laurel").click();
  await reels.waitFor();
  expect(server.world.gameSessions.of(player)?.bets.maxBet).toBeGreaterThanOrEqual(2 * maxBet);
});
