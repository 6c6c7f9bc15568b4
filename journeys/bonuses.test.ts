/** What a player collects. */
import type { Page } from "playwright-core";
import { expect, it, onTestFinished } from "vitest";
import texts from "#assets/texts/en.json";
import { accountOf, cardOf, openApp, sees, server } from "./player.ts";

/**
 * A locator searches anew whenever it is used, so this may be called before the button is there: a
 * click on it waits.
 */
const collect = (page: Page) => page.getByRole("button", { name: texts["common.claim"] });

/** What the player sees of the balance, on the uppermost screen. */
const balanceOn = (page: Page) => page.locator("[data-balance]").last().innerText();

/**
 * Writes amounts as the lobby does: 112500 becomes "112,500".
 */
const written = (credits: number) => credits.toLocaleString("en-US");

/** Settles when the player's bonuses are known again. */
async function reload(page: Page) {
  // The wait starts before the reload, so a quick answer isn't missed. The `$` leaves out
  // addresses that go on after `bonuses`.
  const answer = page.waitForResponse(/v2\/bonuses$/);
  await page.reload();
  await answer;
}

/** The timed bonus points at itself, once. */
async function openTimedBonus(page: Page) {
  // The hint has to come up, so this works only the first time for a player. After that the button
  // is pressed without it, as the test of the timed bonus does after its reload.
  const hint = page.getByText(texts["lobby.timedBonus.tooltip"]);
  await hint.waitFor();
  await hint.click();
  await page.locator("[class*=timed-bonus-button] button").click();
}

it("gives a new player the welcome bonus and the first daily one, each once", async () => {
  const { bonuses } = server.world;
  bonuses.comeByThemselves = true;
  // Runs even when a check fails. Otherwise the tests that follow would find bonuses that they
  // never granted.
  onTestFinished(() => {
    bonuses.comeByThemselves = false;
  });
  const page = await openApp();
  const welcome = page.getByRole("button", { name: texts["popup.welcomeBonus.claim"] });
  // Both claims are clicked twice in quick succession, and must count once. The balance goes to
  // 100,000 and then, by 12,500, to 112,500; a daily bonus paid twice would make it 125,000.
  await welcome.dblclick();
  await expect.poll(() => balanceOn(page)).toBe(written(100_000));
  await collect(page).dblclick();
  await expect.poll(() => balanceOn(page)).toBe(written(112_500));

  await reload(page);
  await cardOf(page, 1).waitFor();
  expect(await balanceOn(page)).toBe(written(112_500));
  // `count` doesn't wait, so zero means something only because the bonuses have been answered and
  // the lobby stands by now.
  expect([await welcome.count(), await collect(page).count()]).toEqual([0, 0]);
});

it("collects the daily and the timed bonus once, and sees them arrive in the balance", async () => {
  const page = await openApp();
  await cardOf(page, 1).waitFor();
  const player = await accountOf(page);
  server.control.grantBonus("daily", { credits: 12_000 }, player);
  await collect(page).dblclick();
  // Read right after the claim, the balance must still be the old one: the coins are seen to
  // arrive, from 50,000 to 62,000.
  expect(await balanceOn(page)).toBe(written(50_000));
  await expect.poll(() => balanceOn(page)).toBe(written(62_000));
  await page.getByRole("button", { name: texts["dailyBonus.continue"] }).click();

  // It can be claimed only in 15 seconds, so the player opens it while it is still counting down.
  // The 6,000 then lift the balance from 62,000 to 68,000.
  server.control.grantBonus(
    "timed",
    { credits: 6000, baseCredits: 6000, claimableAt: new Date(Date.now() + 15_000).toISOString() },
    player,
  );
  await openTimedBonus(page);
  // The button comes by itself.
  await collect(page).dblclick();
  await sees(page, texts["overlays.timedBonus.teaser.hotDeal.headline"]);
  await expect.poll(() => balanceOn(page)).toBe(written(68_000));
  expect(player.user.credits).toBe(68_000);

  await reload(page);
  expect(await balanceOn(page)).toBe(written(68_000));
  await page.locator("[class*=timed-bonus-button] button").click();
  await page.getByText("Next bonus ready in").waitFor();
  expect(await collect(page).count()).toBe(0);
});

it("keeps a bonus whose claim gets lost on its way, and pays it once when only the answer does", async () => {
  const page = await openApp();
  await cardOf(page, 1).waitFor();
  const player = await accountOf(page);
  // Without `times` the claims are cut off until `calm` is called, so trying again unseen wouldn't
  // help the app either.
  server.control.disturb("/claim", { cut: true });
  server.control.grantBonus("daily", { credits: 12_000 }, player);
  await collect(page).click();
  await sees(page, texts["popups.claimBonusError.description"]);
  expect(await balanceOn(page)).toBe(written(50_000));

  // The bonus must be offered again after the reload, as the lost claim has not used it up.
  server.control.calm();
  await reload(page);
  // This time the player doesn't wait for the answer.
  const claim = page.waitForRequest(/claim$/);
  await collect(page).click();
  // Settles as soon as the request is on its way. The reload then drops the answer, so the page
  // can learn only from the server that the 12,000 were paid.
  await claim;
  await reload(page);
  await expect.poll(() => balanceOn(page)).toBe(written(62_000));
  expect(await collect(page).count()).toBe(0);
});
