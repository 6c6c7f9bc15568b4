/** How a player pays in the browser. */
import type { Page } from "playwright-core";
import { expect, it } from "vitest";
import texts from "#assets/texts/en.json";
import { accountOf, buy, cardOf, close, openApp, pay, press, saveDetails, sees, server } from "./player.ts";

/**
 * The price finds the pack's button, and the credits are what the balance must grow by.
 */
const PACK = { price: "€ 4.99", credits: 800_000 };

/**
 * Works from the lobby alone, as it waits for the first card. The text must match exactly, or
 * longer texts containing it would match too.
 */
async function openShop(page: Page) {
  await cardOf(page, 1).waitFor();
  await page.getByText(texts["topbar.purchase"], { exact: true }).click();
}

const confirm = (page: Page) => press(page, texts["common.ok"]);

it("asks for the country and the phone number before the first payment, until the server takes them", async () => {
  const page = await openApp();
  await openShop(page);
  const phoneNumber = page.locator("#phoneNumberInput");
  const proceed = page.getByRole("button", { name: texts["browserPayment.proceed"] });
  await press(page, PACK.price);
  await phoneNumber.fill("1511");
  // The number is judged when the field loses focus, before anything is sent.
  await phoneNumber.blur();
  await sees(page, texts["browserPayment.phoneNumber.invalid"]);

  await phoneNumber.fill("15112345678");
  const country = page.locator("select").first();
  // The number passes the form's own check this time, but doesn't fit Austria. That is found out
  // after proceeding, and the entered number must outlast the refusal.
  await country.selectOption("Austria");
  await page.locator("label", { hasText: texts["browserPayment.save"] }).click();
  await proceed.click();
  await sees(page, texts["browserPayment.country.mismatch"]);
  expect(await phoneNumber.inputValue()).toBe("15112345678");
  await country.selectOption("Germany");
  await proceed.click();
  // The button to pay shows that the details were taken. The account is read after that, not
  // before.
  await page.getByRole("button", { name: /^Pay / }).waitFor();
  // Of the 11 digits the first three and the last two stay readable, and the six between become
  // stars: 151, 123456, 78.
  expect((await accountOf(page)).paymentDetails?.phoneNumber).toBe("151******78");

  // Whoever turns back and tries again isn't asked again.
  await close(page);
  await pay(page, PACK.price);
  await sees(page, texts["vip.purchase.successful.title"]);
});

it("sells coins for a card, and says so when the bank refuses it, also to hasty fingers", async () => {
  const page = await openApp({ viewport: { width: 1280, height: 800 } });
  await openShop(page);
  await saveDetails(page);
  // This is the server's own object, not a copy: reading its credits later gives the balance of
  // that moment. The number kept in the next line doesn't change with it.
  const { user } = await accountOf(page);
  const before = user.credits;

  await pay(page, PACK.price, "Is refused");
  await sees(page, texts["popups.cardError.headline"]);
  await confirm(page);
  // Read once, without polling, after the refusal was confirmed: a refused card must leave the
  // balance untouched.
  expect(user.credits).toBe(before);

  await buy(page, PACK.price);
  // The refused attempt before it must not count: the balance grows by one pack, not by two.
  expect(user.credits).toBe(before + PACK.credits);
});

it("brings the coins when the player comes back from the bank, once", async () => {
  const page = await openApp();
  await openShop(page);
  await saveDetails(page);
  const { user } = await accountOf(page);
  const before = user.credits;

  await pay(page, PACK.price, "Asks your bank");
  await page.getByText("Cancel").click();
  await sees(page, texts["popups.purchaseProcessing.cancelled"]);
  await confirm(page);

  // The way to the bank left the app's page, so the shop has to be opened anew.
  await openShop(page);
  await pay(page, PACK.price, "Asks your bank");
  await page.getByText("Confirm").click();
  await sees(page, texts["vip.purchase.successful.title"]);
  await confirm(page);
  await sees(page, (before + PACK.credits).toLocaleString("en"));

  // Loaded anew, or opened from the history, the bank's answer is no news any more.
  const laterPage = await page.context().newPage();
  // Opens the very address at which the first page stands after its return from the bank.
  await laterPage.goto(page.url());
  await page.reload();
  for (const each of [page, laterPage]) {
    // Seeing the balance first proves that the app has started; otherwise the missing message
    // below would prove nothing. It also shows that the coins were added a single time.
    await sees(each, (before + PACK.credits).toLocaleString("en"));
    expect(await each.getByText(texts["vip.purchase.successful.title"]).count()).toBe(0);
  }
});

it("tells what has become of a payment though the page was loaded anew meanwhile", async () => {
  const page = await openApp();
  await openShop(page);
  await saveDetails(page);
  // The payment is carried out, but its answer is held back for a minute, far longer than the
  // journey waits.
  server.control.disturb(/payment$/, { delayMs: 60_000, afterwards: true });
  await pay(page, PACK.price);
  // The reload must not come before the server has booked the payment. It drops the pending
  // answer, so the app has to learn of the success in another way.
  await expect.poll(async () => server.world.purchases.of(await accountOf(page), "paid")).toHaveLength(1);
  await page.reload();
  await sees(page, texts["vip.purchase.successful.title"]);
  await confirm(page);
  await sees(page, "Congratulations, you are VIP Bronze!");
});

it("offers to complete what was paid at the bank when the server didn't answer", async () => {
  const page = await openApp();
  await openShop(page);
  await saveDetails(page);
  await pay(page, PACK.price, "Asks your bank");
  await page.getByText("Confirm").waitFor();
  // A look into the app meanwhile makes it give up what isn't paid.
  const otherPage = await page.context().newPage();
  await otherPage.goto(server.address);
  // Asked through the second page, because the first one stands at the bank and not in the app.
  const account = await accountOf(otherPage);
  await expect.poll(() => server.world.purchases.of(account, "cancelled")).toHaveLength(1);
  await otherPage.close();

  // From here until calm is called, the app's request to complete the purchase gets no answer,
  // though the player has confirmed at the bank.
  server.control.disturb("POST v2/redirect_purchases", { cut: true });
  await page.getByText("Confirm").click();
  const complete = page.getByRole("button", { name: texts["popups.openPurchaseOpen.close.close"] });
  await complete.waitFor();
  // The line must be restored before the click, or completing would be cut off just like the first
  // attempt.
  server.control.calm();
  await complete.click();
  await sees(page, texts["vip.purchase.successful.title"]);
});

it("offers to complete a deal that was paid, not to buy it once more", async () => {
  const page = await openApp();
  await page.getByText(texts["topbar.bestdeal"], { exact: true }).click();
  await saveDetails(page);
  // Set after the details are saved and right before paying, so that it strikes this purchase.
  server.control.troublePurchases("retry-later");
  await pay(page, "€ 4.99");
  await page.getByRole("button", { name: texts["popups.openPurchaseOpen.close.close"] }).click();
  await sees(page, texts["vip.purchase.successful.title"]);
});
