/** What a player does in a game. */
import type { Page } from "playwright-core";
import { beforeEach, expect, it } from "vitest";
import texts from "#assets/texts/en.json";
import { accountOf, bringLuck, cardOf, leaveGame, openApp, scrollTo, strip } from "./player.ts";

// Draws are counted from 0 again for each test, so every spin starts at the first of the fixed
// stops and wins, and both tests can count on a higher balance.
beforeEach(() => bringLuck());

/** Where the round stands, by the look of the spin button. */
const sees = (page: Page, ...looks: ("glow" | "in-rotation" | "collect")[]) =>
  page.locator(looks.map((look) => `#spin-button > [class*="spin-button_${look}_"]`).join()).waitFor();

/** A player who has scrolled to the game and enters it. */
async function enter(gameId: number) {
  // The order matters: the strip can only be scrolled once it holds cards. The card of `gameId`
  // has to be in view at 700 already, since a click scrolls to what is out of sight and `leave`
  // would then find another position.
  const page = await openApp();
  await cardOf(page, 1).waitFor();
  await scrollTo(page, 700);
  await cardOf(page, gameId).click();
  // The first lesson comes when the game is ready and nothing lies over it.
  await page.getByText(texts["game.spin.tooltip.title"]).waitFor();
  // Passes at once if no intro is there, so it can't hang on one that has gone early.
  await page.locator("[class*=game-intro]").first().waitFor({ state: "detached" });
  // This is the server's own object, living in the same process. Reading `user.credits` later
  // gives the balance of that moment, without asking the page.
  const { user } = await accountOf(page);
  return {
    page,
    user,
    async leave() {
      await leaveGame(page);
      await cardOf(page, gameId).waitFor();
      expect(await strip(page).evaluate((element) => element.scrollLeft)).toBe(700);
      await page.getByText(user.credits.toLocaleString("en-US"), { exact: true }).waitFor();
    },
  };
}

it("plays a game with its own controls, and comes back to the same place with the new balance", async () => {
  const { page, user, leave } = await enter(11);
  const game = page.frameLocator("#slot");
  // Taken before the spin, while the bet is read only after the click on "more" has changed it.
  const before = user.credits;
  await game.locator("button.more").click();
  const bet = Number(await game.locator(".bet output").textContent());
  await game.locator("button.spin").click();
  // The stake goes off first. The win is added later, which the autoplay part waits for.
  await expect.poll(() => user.credits).toBe(before - bet);
  await game.getByText("Win: ").waitFor();

  const autoplay = game.locator("button.autoplay");
  await autoplay.click();
  await expect.poll(() => user.credits).toBeGreaterThan(before - bet);
  await autoplay.click();
  // The button stays disabled while a round runs. Leaving earlier could let the balance change
  // after `leave` has put it into the text it looks for.
  await expect.poll(() => game.locator("button.more").isEnabled()).toBe(true);
  await leave();
});

it("plays by space bar and held button, and comes back to the same place with the new balance", async () => {
  const { page, user, leave } = await enter(12);
  await sees(page, "glow");

  await page.locator("#bet-controls").click();
  await page.locator("#bet-select").getByRole("button", { name: "100", exact: true }).click();
  // The sums below rely on a stake of exactly 100.
  await expect.poll(() => page.locator("#bet-controls").textContent()).toBe("100");

  const before = user.credits;
  // One key does both: it spins, then collects. From 1,000 credits the balance falls to 900, and a
  // win of twice the bet lifts it to 1,100 only with the second press.
  await page.keyboard.press(" ");
  await sees(page, "in-rotation");
  await expect.poll(() => user.credits).toBe(before - 100);
  await sees(page, "collect");
  await page.keyboard.press(" ");
  await sees(page, "glow");
  expect(user.credits).toBeGreaterThan(before - 100);

  // `mouse.down` acts wherever the pointer is, so it has to be over the button first.
  await page.locator("#spin-button").hover();
  await page.mouse.down();
  await sees(page, "in-rotation");
  await page.mouse.up();
  await sees(page, "collect");
  await page.locator("#spin-button").click();
  await sees(page, "glow");

  // The same button starts and stops autoplay; the text between the clicks proves that a round was
  // won.
  const autoplay = page.locator("[class*=right-side-buttons] > button").first();
  await autoplay.click();
  await page.getByText("Win: ").first().waitFor();
  await autoplay.click();
  // The last win may still wait to be collected.
  await sees(page, "glow", "collect");

  await page.locator("#menu-icon").click();
  await page.locator("label[for=sound-switch]").click();
  await page
    .locator("#game-menu [class*=settings-element]", { hasText: texts["game.slotui.settings.reportError"] })
    .getByRole("button")
    .click();
  await page.getByText(texts["popups.blacklisted.game.report.buttons"]).click();
  await page.getByRole("button", { name: texts["popups.blacklisted.game.report.button"] }).click();
  await page.getByText(texts["common.thankyou"]).waitFor();
  await page.getByRole("button", { name: texts["common.ok"], exact: true }).click();

  await leave();
});
