/** What loyal players get. */
import type { Page } from "playwright-core";
import { expect, it } from "vitest";
import texts from "#assets/texts/en.json";
import { accountOf, buy, cardOf, close, openApp, press, sees, server } from "./player.ts";

const openLounge = (page: Page) => page.locator("[class*=left-side-content_vip]").click();
const confirm = (page: Page) => press(page, texts["common.ok"]);
/**
 * Texts name the level by different placeholders, so the callers may give more values than one
 * text uses. A placeholder without a value becomes empty.
 */
const fill = (text: string, values: Record<string, string>) =>
  text.replace(/\{\{(\w+)\}\}/g, (_, name) => values[name] ?? "");

/** Settles when the app knows the player's status again. */
async function reload(page: Page) {
  // The wait begins before the reload, as the answer might otherwise be over before anybody
  // listens for it.
  const answer = page.waitForResponse(/v2\/vip\/status$/);
  await page.reload();
  await answer;
  await cardOf(page, 1).waitFor();
}

it("celebrates the VIP level that a purchase brings, shows its benefits, and pays the monthly bonus once", async () => {
  const page = await openApp();
  await cardOf(page, 1).waitFor();
  const player = await accountOf(page);
  await page.getByText(texts["topbar.purchase"], { exact: true }).click();
  await buy(page, "€ 4.99");

  const bronze = { vipCurrentTitle: "Bronze", vipStatus: "Bronze" };
  await sees(page, fill(texts["overlays.profile.vip.congratulations"], bronze));
  await confirm(page);
  await close(page);
  await openLounge(page);
  await sees(page, fill(texts["vip.status.benefits.title"], bronze));
  // As many points as the purchase has promised.
  await sees(page, "50/100");

  const { credits } = player.user;
  server.control.grantBonus("vip", { credits: 40_000 }, player);
  const collect = page.getByRole("button", { name: texts["common.claim"] });
  // Two quick clicks must not pay twice. The balance on the page and the server's credits both
  // have to grow by 40,000, not by 80,000.
  await collect.dblclick();
  await sees(page, texts["popups.claimBonusSuccess.title"]);
  await confirm(page);
  await expect
    .poll(() => page.locator("[data-balance]").last().innerText())
    .toBe((credits + 40_000).toLocaleString("en-US"));
  expect(player.user.credits).toBe(credits + 40_000);

  await reload(page);
  await openLounge(page);
  await sees(page, fill(texts["vip.status.benefits.title"], bronze));
  // Counting doesn't wait, so the title of the benefits is awaited first. Without that, a count of
  // 0 could just mean that the lounge isn't there yet.
  expect(await collect.count()).toBe(0);

  await page.getByText(texts["overlays.profile.vip.monthlyBonus.upgrade.button"]).click();
  // The first purchase brought 50 of 100 points. The same price again makes it 100, which is the
  // next level.
  await buy(page, "€ 4.99");
  const silver = { vipCurrentTitle: "Silver", vipStatus: "Silver" };
  await sees(page, fill(texts["overlays.profile.vip.congratulations"], silver));
  await confirm(page);
  await sees(page, fill(texts["vip.status.benefits.title"], silver));
});

it("warns once of the end of a VIP status, and tells once that it has ended", async () => {
  const page = await openApp();
  await cardOf(page, 1).waitFor();
  const player = await accountOf(page);
  player.user.vipLevelKey = "gold";
  // With 8 there is no warning yet; with 6 it comes while the lounge stays open, without a reload.
  server.control.endVipStatusIn(8, player);
  const warning = page.getByText(/^Buy once by .* to stay VIP Gold/);
  const end = page.getByText(texts["popups.vip.downgrade.info"]);

  await openLounge(page);
  await sees(page, fill(texts["overlays.profile.vip.congratulations"], { vipCurrentTitle: "Gold" }));
  expect(await warning.count()).toBe(0);
  server.control.endVipStatusIn(6, player);
  await warning.waitFor();
  await close(page);
  await reload(page);
  await openLounge(page);
  // After the reload the lounge still names the days that are left, but in other words than the
  // warning, which the pattern above tells apart by its beginning. Of the 6 days a little has
  // passed, so 5 full ones remain.
  await page.getByText("Buy in the next 5 days to stay VIP Gold").waitFor();
  expect(await warning.count()).toBe(0);

  // The end is put one second into the past on the server's record, and the app learns of it when
  // it asks for the status during the reload.
  player.vip.endingAt = Date.now() - 1000;
  await reload(page);
  await end.waitFor();
  await close(page);
  await reload(page);
  await openLounge(page);
  // Gold falls by one level to Silver, not to nothing. The lounge has to show this before the
  // count, which doesn't wait.
  await sees(page, fill(texts["overlays.profile.vip.congratulations"], { vipCurrentTitle: "Silver" }));
  expect(await end.count()).toBe(0);
});
