/** How a player pays in the browser. */
import type { Page } from "playwright-core";
import { expect, it } from "vitest";
import texts from "#assets/texts/en.json";
import { accountOf, cardOf, openApp, sees } from "./player.ts";

const PACK = { price: /€\s4\.99/, credits: 800_000 };

async function openShop(page: Page) {
  await cardOf(page, 1).waitFor();
  await page.getByText(texts["topbar.purchase"], { exact: true }).click();
}

/** With one of the cards that the payment form fills in for a test. */
async function buyWith(page: Page, card: "Pays" | "Is refused" | "Asks your bank") {
  await page.getByText(PACK.price).click();
  await page.getByRole("button", { name: card }).click();
  await page.getByRole("button", { name: /^Pay / }).click();
}

const confirm = (page: Page) => page.getByRole("button", { name: texts["common.ok"], exact: true }).click();

it("sells coins for a card, and says so when the bank refuses it", async () => {
  const page = await openApp();
  await openShop(page);
  const { user } = await accountOf(page);
  const before = user.credits;

  await buyWith(page, "Is refused");
  await sees(page, texts["popups.cardError.headline"]);
  await confirm(page);
  expect(user.credits).toBe(before);

  await buyWith(page, "Pays");
  await sees(page, texts["vip.purchase.successful.title"]);
  await confirm(page);
  expect(user.credits).toBe(before + PACK.credits);
});

it("brings the coins when the player comes back from the bank, once", async () => {
  const page = await openApp();
  await openShop(page);
  const { user } = await accountOf(page);
  const before = user.credits;

  await buyWith(page, "Asks your bank");
  await page.getByText("Cancel").click();
  await sees(page, texts["popups.purchaseProcessing.cancelled"]);
  await confirm(page);

  await openShop(page);
  await buyWith(page, "Asks your bank");
  await page.getByText("Confirm").click();
  await sees(page, texts["vip.purchase.successful.title"]);
  await confirm(page);
  await sees(page, (before + PACK.credits).toLocaleString("en"));

  await page.reload();
  await sees(page, (before + PACK.credits).toLocaleString("en"));
  expect(await page.getByText(texts["vip.purchase.successful.title"]).count()).toBe(0);
});
