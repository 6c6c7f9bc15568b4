/** The great moments of the slot games. */
import type { Page } from "playwright-core";
import { expect, it } from "vitest";
import texts from "#assets/texts/en.json";
import { accountOf, bringLuck, enterGame, openApp, sees, server } from "./player.ts";

/**
 * Five strings of three symbols. The S stands once in each of the last three, which fits the win
 * of three S that goes with this grid.
 */
const GRID = ["QHA", "WRR", "HLS", "JHS", "KSQ"];

/** Free games come ten at a time. So that they are fewer, the next answers to spins get these values on their way. */
const bring = (page: Page, ...answers: object[]) =>
  page.route("**/v2/slots/*/spin", async (route) => {
    // When the line is cut, the fetch throws. The request is then aborted for the page too, before
    // an answer is taken from the list, so the retry still gets the one that was meant for it.
    const response = await route.fetch().catch(() => undefined);
    if (!response) return route.abort();
    const body = response.ok() ? await response.json() : {};
    // The prepared values come last and so replace those of the server. When none are left, shift
    // gives undefined, which adds nothing, and the server's answer passes as it is.
    await route.fulfill({ status: 200, json: { ...body, ...answers.shift() } });
  });

const freeGames = (played: number, win: number, total_win: number) => ({
  grid: GRID,
  win,
  wins: [{ symbol: "S", count: 3, credits: win }],
  free_games: { played, won: 2, total_win, factor: 3 },
});

it("plays free games to their end, though the line is lost between them", async () => {
  const page = await openApp();
  // The totals add up from answer to answer: 100, then 100 + 300 = 400, then 400 + 300 = 700. The
  // last one has played 2 of 2, which ends the feature.
  await bring(page, freeGames(0, 100, 100), freeGames(1, 300, 400), freeGames(2, 300, 700));
  const game = await enterGame(page, 2);
  await page.keyboard.press(" ");
  await game.getByText("2 free games!").waitFor();

  // Hits the first spin after the feature was won. The line is repaired before the retry is
  // tapped, and the total of 700 at the end shows that no win got lost or counted twice.
  server.control.disturb("/spin", { cut: true });
  await page.keyboard.press(" ");
  const reconnect = page.getByRole("button", { name: texts["popups.gameConnectionError.retry"] });
  await reconnect.waitFor();
  server.control.calm();
  await reconnect.click();

  await game.getByText("Feature win: 700").waitFor();
  await sees(page, "2 free games played");
});

it("keeps credits that come while the reels turn", async () => {
  const page = await openApp();
  const game = await enterGame(page, 1);
  const { user } = await accountOf(page);
  // The late answer keeps the reels turning long enough to be watched.
  server.control.disturb("/spin", { delayMs: 1000 });
  await game.locator("button.spin").click();
  // What lay there before doesn't come round again.
  const standing = () => game.locator(".band > :not(.rushing)").count();
  await expect.poll(standing).toBe(0);
  // The short interval catches the moment when the first symbols come to rest. By then the answer
  // to the spin has arrived, but the spin is not over yet.
  await expect.poll(standing, { interval: 20 }).toBeGreaterThan(0);

  user.credits += 1000;
  server.control.push("credits", { credits: user.credits });
  // The player began with 50,000, paid 50 for the spin and got 1,000, which makes 50,950.
  await sees(page, "50,950");
  await expect.poll(() => game.locator("button.more").isEnabled()).toBe(true);
  // The end of the spin could still bring back an older balance a moment later, so the number is
  // looked at again.
  await page.waitForTimeout(300);
  await sees(page, "50,950");
});

it("doubles a win with a coin, and pays it", async () => {
  bringLuck();
  const page = await openApp();
  const game = await enterGame(page, 1);
  const { user } = await accountOf(page);
  const bet = 50;
  const before = user.credits;
  // No touch has to lead the keys to the game first.
  await page.keyboard.press(" ");
  await game.getByRole("button", { name: "×2" }).click();
  await game.getByText("200 · Double or nothing?").waitFor();
  const collect = game.getByRole("button", { name: texts["game.slotui.spin.button.collect"] });
  // The same key collects and spins. It is pressed only while the collect button is visible, as
  // otherwise it could start another spin and cost another bet.
  const collectByKey = async () => {
    if (await collect.isVisible()) await page.keyboard.press(" ");
    return game.locator("button.more").isEnabled();
  };
  await expect.poll(collectByKey, { interval: 500 }).toBe(true);
  // The bet of 50 wins 100, and the coin turns that into 200. From 50,000 the way leads over
  // 49,950 to 50,150.
  expect(user.credits).toBe(before - bet + 200);
});

it("goes on after a popup that came in the last moment of a movement", async () => {
  const page = await openApp();
  const game = await enterGame(page, 1);
  const isReady = () => game.locator("button.more").isEnabled();
  await expect.poll(isReady).toBe(true);
  await game.locator("button.spin").click();
  // The game was ready before the spin. Unless it is seen busy first, the last check could pass on
  // the old state.
  await expect.poll(isReady).toBe(false);
  // The spin is made of several movements, one after another, so the interruption is repeated to
  // meet many of them at their end.
  for (let times = 0; times < 15; times++) {
    await game.locator("body").evaluate(() => {
      for (const animation of document.getAnimations()) {
        // An animation without an effect gives NaN and an endless one gives Infinity. Both are
        // left alone, as they have no end to be moved to. One that ends at 400 ms is set to 399.9
        // ms.
        const end = Number(animation.effect?.getComputedTiming().endTime);
        if (Number.isFinite(end)) animation.currentTime = end - 0.1;
      }
      window.SLOT?.pauseRendering?.();
    });
    await page.waitForTimeout(100);
    await game.locator("body").evaluate(() => window.SLOT?.resumeRendering?.());
  }
  await expect.poll(isReady).toBe(true);
});
