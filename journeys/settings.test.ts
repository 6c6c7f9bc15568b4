/** What a player decides in the settings. */
import type { Page } from "playwright-core";
import { expect, it } from "vitest";
import german from "#assets/texts/de.json";
import texts from "#assets/texts/en.json";
import { accountOf, cardOf, openApp, sees, server } from "./player.ts";

const openSettings = (page: Page) => page.locator("[class*=bar-icon_settings]").click();

it("speaks another language at once, everywhere, and also the next time", async () => {
  const page = await openApp();
  await openSettings(page);
  await page.locator("[class*=round-language]").click();
  // The label comes from the German texts although the app still speaks English at this point. The
  // locator is used for the refused choice and for the one that succeeds.
  const choose = page.getByRole("button", { name: german["overlays.preferences.language.de"] });

  // Two requests are refused, after which the server answers as usual. The player sees an error
  // first, and the same button works later without a new start.
  server.control.disturb("PUT v2/user/language", { refusal: { status: 500, info: {} }, times: 2 });
  await choose.click();
  await sees(page, texts["popups.unexpectedError.description"]);
  await page.getByRole("button", { name: texts["common.ok"], exact: true }).click();

  // Listening begins only here, because the app has rightly loaded the English texts at its start.
  // From now on they must not be asked for again.
  const files: string[] = [];
  page.on("request", (request) => files.push(request.url()));
  await choose.click();
  // The two words only name the rounds. The first round checks the page as it is right after the
  // choice, and the reload at its end prepares what the second one checks.
  for (const _ of ["after the choice", "the next time"]) {
    await sees(page, german["lobby.filter.all"]);
    await openSettings(page);
    await sees(page, german["overlays.preferences.title"]);
    expect(await page.locator("html").getAttribute("lang")).toBe("de");
    await page.reload();
  }
  // Not a word of the old language, not even while the app starts.
  expect(files.filter((url) => /\/en-[\w-]+\.js$/.test(url))).toEqual([]);
});

it("thanks for a consent, and finds it withdrawn after a restart", async () => {
  const page = await openApp();
  await openSettings(page);
  const change = page.locator("[class*=round-marketing-consent]");
  await change.click();
  await page.getByRole("button", { name: texts["popups.marketingConsent.consent.accept"] }).click();
  await page.getByRole("button", { name: texts["common.claim"], exact: true }).click();
  await sees(page, texts["overlays.preferences.marketing.subscribed.title"]);

  await change.click();
  await page.getByRole("button", { name: texts["popups.marketingConsent.withdraw"], exact: true }).click();
  await sees(page, texts["overlays.preferences.marketing.unsubscribed.title"]);
  // Before the reload the message could come from the memory of the page. Afterwards the
  // withdrawal must have been stored.
  await page.reload();
  await openSettings(page);
  await sees(page, texts["overlays.preferences.marketing.unsubscribed.title"]);
  const { consents } = await accountOf(page);
  // Without any marketing entry the result would be undefined, which is not false, so a consent
  // that was never recorded fails here too.
  expect(consents.find(({ type }) => type === "marketing")?.isAccepted).toBe(false);
});

it("tells the server also what was switched right before the player left", async () => {
  const page = await openApp();
  await cardOf(page, 1).waitFor();
  const { user } = await accountOf(page);
  // This changes the account on the server, and the reload lets the app learn of it. The value
  // starts as true, so that one tap on the switch has to turn it to false.
  Object.assign(user, { vipLevelKey: "bronze", publicVipLevel: true });
  await page.reload();
  await openSettings(page);
  await page.locator("[for=public-vip-level]").click();
  // Nothing waits between the tap and the closing, which is the point of the test. With the page
  // gone, only the account object on the server can tell whether the change arrived.
  await page.close();
  await expect.poll(() => user.publicVipLevel).toBe(false);
});

it("limits what the app may cost in a month", async () => {
  const page = await openApp();
  await openSettings(page);
  await page.getByText(texts["overlays.preferences.account.moreDetails"]).click();
  await page.locator("[class*=account-row] [class*=mini-edit]").click();
  await page.locator("form input").fill("20");
  await page.getByRole("button", { name: texts["overlays.preferences.limit.edit.prompt.button"] }).click();
  await page
    .getByRole("button", { name: texts["overlays.preferences.limit.confirm.prompt.confirmButton"] })
    .click();
  // The text holds a placeholder, which is filled here as the app should do it: the input 20
  // becomes € 20.00. The account keeps the plain number 20.
  await sees(page, texts["overlays.preferences.limit.description"].replace("{{formattedLimit}}", "€ 20.00"));
  expect((await accountOf(page)).purchaseLimit?.amount).toBe(20);
});
