/** One game of each supplier, each with its own language. */
import type { Page } from "playwright-core";
import { expect, it } from "vitest";
import texts from "#assets/texts/en.json";
import {
  accountOf,
  bringLuck,
  cardOf,
  close,
  declineTour,
  enterGame,
  leaveGame,
  openApp,
  sees,
  server,
} from "./player.ts";

const BET = 50;

/** What the player is offered on the way out depends on how many games ended without an offer. */
const afterGames = (counts: Record<string, string>) => ({
  cookies: [],
  origins: [
    {
      origin: server.address,
      localStorage: Object.entries(counts).map(([name, value]) => ({ name, value })),
    },
  ],
});
/**
 * Already stored when the app first opens, these counts make the offer due after the single game
 * that the test plays. Each row pairs its count with the answer to the offer it brings.
 */
const LOGIN_IS_DUE = { GAME_OUTRO_MISC_UNSEEN_COUNT: "2" };
const PROMOTION_IS_DUE = { GAME_OUTRO_PROMOTION_UNSEEN_COUNT: "3" };

/**
 * Waits for the title of the login box first, so that closing meets this offer and not something
 * before it.
 */
async function decline(page: Page) {
  await sees(page, texts["overlays.gameOutro.loginBox.bonusTeaser.title"]);
  await close(page);
}

/**
 * Accepts the offer, and closes the shop only when it has something to sell.
 */
async function visitShop(page: Page) {
  await page.getByRole("button", { name: texts["common.letsgo"] }).click();
  await page.locator("[class*=coinpack]").first().waitFor();
  await close(page);
}

it.each([
  { supplier: "brassmoor", gameId: 1, counts: LOGIN_IS_DUE, answer: decline },
  { supplier: "tessaline_play", gameId: 9, counts: PROMOTION_IS_DUE, answer: visitShop },
  { supplier: "ostrevo", gameId: 14, counts: LOGIN_IS_DUE, answer: decline },
])("bets, wins, wins big and leaves a game of $supplier", async ({ gameId, counts, answer }) => {
  // The promotion must run before the app opens. It is started for each row, though only one of
  // them is led to the shop.
  server.world.shopPromotions.startTheme("golden_autumn");
  bringLuck();
  const page = await openApp({ storageState: afterGames(counts) });
  await enterGame(page, gameId);
  const { user } = await accountOf(page);
  const before = user.credits;
  await page.keyboard.press(" ");
  // The bet and the win are seen one after the other: 50,000 falls to 49,950, and a win of 100
  // lifts it to 50,050.
  await expect.poll(() => user.credits).toBe(before - BET);
  await expect.poll(() => user.credits).toBe(before + BET);
  await sees(page, user.credits.toLocaleString("en"));

  bringLuck("great");
  await page.keyboard.press(" ");
  const celebration = page.locator("#celebration");
  // Being in the document is enough here, as the amount need not be visible at that moment.
  await celebration
    .getByText((90 * BET).toLocaleString("en"))
    .first()
    .waitFor({ state: "attached" });
  await leaveGame(page);
  await answer(page);
  await declineTour(page);
  // A trial click checks that the card could be tapped, with nothing lying over it, but doesn't
  // tap it. A real one would open the game again.
  await cardOf(page, gameId).click({ trial: true });
  expect(await page.locator("#slot, #celebration, [class*=game-outro]").count()).toBe(0);
  // The first spin left a gain of 50, which pays for the second bet. The great win of 90 × 50 =
  // 4,500 is therefore the whole difference: 50,000 becomes 54,500.
  expect(user.credits).toBe(before + 90 * BET);
});

it("offers the bets that the app itself knows, in the first game as well", async () => {
  const page = await openApp();
  await enterGame(page, 14);
  const { user } = await accountOf(page);
  const before = user.credits;
  await page.locator("#bet-controls").click();
  await page.locator("#bet-select").getByText("200", { exact: true }).click();
  // The spin has to wait until the controls show the new bet, or it might still be played with the
  // old one. With 200 the balance falls from 50,000 to 49,800.
  await page.locator("#bet-controls").getByText("200").waitFor();
  await page.keyboard.press(" ");
  await expect.poll(() => user.credits).toBe(before - 200);
});
