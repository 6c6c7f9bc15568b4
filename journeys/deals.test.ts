/** What is offered to a player alone: savings, and deals for a while. */
import type { Page } from "playwright-core";
import { expect, it } from "vitest";
import texts from "#assets/texts/en.json";
import { giveVoucher } from "#server/shop/vouchers.ts";
import {
  accountOf,
  bringLuck,
  buy,
  cardOf,
  enterGame,
  leaveGame,
  openApp,
  pay,
  press,
  saveDetails,
  scrollTo,
  sees,
} from "./player.ts";

/** Taps where the button will be, until the piggy bank has gone. It breaks there as well. */
async function breakPiggyBank(page: Page) {
  // Once the frame is there, a tap that finds no canvas gives up after half a second, and its
  // failure is swallowed. The polling therefore goes on through the loading and the film, and ends
  // when the canvas has gone.
  await page.locator("[title=piggy-bank]").waitFor();
  const film = page.frameLocator("[title=piggy-bank]").locator("canvas");
  const tap = () => film.click({ position: { x: 400, y: 300 }, timeout: 500 }).catch(() => {});
  await expect.poll(() => tap().then(() => film.count())).toBe(0);
}

it("fills the piggy bank with a bet, and breaks it over the game", async () => {
  bringLuck();
  const page = await openApp();
  await cardOf(page, 1).waitFor();
  const account = await accountOf(page);
  await saveDetails(page);
  // One coin short of full, so the bet of a single round fills it. The player is then paid
  // 2,000,000.
  account.piggyBank.savedCredits = 1_999_999;
  await scrollTo(page, 700);
  await enterGame(page, 12);
  await page.keyboard.press(" ");
  // The news waits for the end of the round.
  await page.locator("#spin-button").getByText(texts["game.slotui.spin.button.collect"]).waitFor();
  // The second press collects and ends the round; only then may the full piggy bank be announced.
  await page.keyboard.press(" ");
  await sees(page, texts["overlays.piggyBankFull.description"]);
  await press(page, texts["overlays.piggyBank.breakNow"]);
  await sees(page, "2,000,000");
  // Taken after the round, so that its bet and win are already in the balance and only the piggy
  // bank can make the difference.
  const before = account.user.credits;
  await pay(page, texts["overlays.piggyBank.breakNow"]);
  await breakPiggyBank(page);
  expect(account.user.credits).toBe(before + 2_000_000);
  await sees(page, "Congratulations, you are VIP Bronze!");
  await press(page, texts["common.ok"]);
  await leaveGame(page);
  await sees(page, account.user.credits.toLocaleString("en"));
});

it("sells the deal that a voucher has opened, and takes away one that is over", async () => {
  const page = await openApp();
  await cardOf(page, 1).waitFor();
  const account = await accountOf(page);
  // The voucher goes straight into the server's record, so the page has to be reloaded before it
  // shows the deal.
  giveVoucher(account, "SpecialDealTicket", 2);
  await page.reload();
  await page.getByText(texts["topbar.deal"], { exact: true }).click();
  await buy(page, "€ 2.99");
  // Five tickets from the start and 25 from the deal make 30.
  expect(account.user.tickets).toBe(5 + 25);
  const rise = page.getByText("Congratulations, you are VIP Bronze!");
  await rise.waitFor();
  await press(page, texts["common.ok"]);
  // The congratulation has to be gone from the document before the second deal is tried, so that
  // it can't get in the way.
  await rise.waitFor({ state: "detached" });

  giveVoucher(account, "SpecialDealCoinpack", 1, 12);
  await page.reload();
  await page.getByText(texts["topbar.deal"], { exact: true }).click();
  await sees(page, texts["popups.specialdeal.title"]);
  // Nobody touches anything here: the deal has to run out and leave by itself while the player
  // looks on. The ordinary offer for 4.99 must then have taken its place.
  await page.getByText(texts["popups.specialdeal.title"]).waitFor({ state: "detached" });
  await page.getByText(texts["topbar.bestdeal"], { exact: true }).click();
  await page.getByRole("button", { name: /4\.99/ }).waitFor();
});
