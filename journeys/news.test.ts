/** What invites the player: news, messages, a survey, and the house's other apps. */
import { expect, it } from "vitest";
import texts from "#assets/texts/en.json";
import { accountOf, cardOf, close, openApp, press, sees, server, slideInFront } from "./player.ts";

// News is announced to one account, so the account must exist first: the lobby is opened, the
// player is looked up, and the reload makes the app fetch what has been announced since.
it("leads from the news to a game, through a story too, and tells them once", async () => {
  const page = await openApp();
  await cardOf(page, 1).waitFor();
  const player = await accountOf(page);
  server.control.announce("parrot", { priority: 1, value: "games/2", message: "He sails today." }, player);
  server.control.announce("rocket", undefined, player);
  await page.reload();
  await page.getByRole("button", { name: "And then?" }).click();
  await page.getByRole("button", { name: "Who is it?" }).click();
  await page.getByRole("button", { name: "Meet him" }).click();
  await sees(page, "He sails today.");
  await close(page);
  await sees(page, "Ready for take-off?");
  await close(page);
  // Both stories count as read on the server, the one left by its button and the one closed. This
  // must be reached before the reload, or the app could be told the same news again.
  await expect.poll(() => player.announcements.readIds.length).toBe(2);

  await page.reload();
  await cardOf(page, 1).waitFor();
  // Nothing can be awaited that shouldn't come, so a popup gets one second to show itself before
  // they are counted.
  await page.waitForTimeout(1000);
  expect(await page.locator("[class*=popup]").count()).toBe(0);
});

it("leads from a message in the inbox to what it speaks of, and counts those that are new", async () => {
  const page = await openApp();
  const bell = page.locator("[class*=bar-icon_notification]").first();
  await expect.poll(() => bell.textContent()).toBe("2");
  await bell.click();
  await page.getByRole("button", { name: "Choose a face" }).click();
  await sees(page, texts["overlays.avatars.title"]);
  await close(page);
  // The bell goes from "2" to an empty text, not to "0", though just one message was followed.
  await expect.poll(() => bell.textContent()).toBe("");
});

it("brings a bonus for the answers to a survey, and the daily one only then", async () => {
  const page = await openApp();
  await cardOf(page, 1).waitFor();
  const player = await accountOf(page);
  // The voucher is what makes the invitation appear, after the reload that follows.
  server.control.giveVoucher("InAppSurvey", 1, player);
  await page.reload();
  const invitation = texts["skyscraper.survey.button"];
  await slideInFront(page).getByText(invitation).click();
  // Until the survey has arrived, touches don't reach it.
  await page.waitForFunction(() => document.elementFromPoint(innerWidth / 2, 9)?.tagName === "IFRAME");
  const survey = page.frameLocator("iframe[title=survey]");
  await survey.getByText("On the sofa").click();
  // The wait begins before the bonus is granted, so the answer can't slip by. Once it is there,
  // the app knows of the daily bonus while the survey is still open.
  const isTold = page.waitForResponse(/v2\/bonuses$/);
  server.control.grantBonus("daily", { credits: 12_000 }, player);
  await isTold;
  await survey.getByRole("button", { name: "Send" }).click();
  // A copy of the number from before the claim, to compare the later balance with.
  const { credits } = player.user;
  await page.getByRole("button", { name: texts["common.claim"] }).click();
  await expect.poll(() => player.user.credits).toBeGreaterThan(credits);
  await page.getByRole("button", { name: texts["popup.welcomeBonus.claim"] }).click();
  await close(page);
  // The daily bonus has its turn here, after the survey's bonus was claimed and closed.
  await press(page, texts["common.claim"]);
  await press(page, texts["dailyBonus.continue"]);
  await cardOf(page, 1).waitFor();
  expect(await page.getByText(invitation).count()).toBe(0);
});

it("links another app of the house", async () => {
  const page = await openApp();
  await page.getByText(texts["lobby.footer.partnerApps"]).click();
  // Waiting starts before the click, as the window may open at once.
  const opening = page.waitForEvent("popup");
  await page.getByText("Pizza Poker").click();
  const partner = await opening;
  await sees(partner, "Pizza Poker");
  await partner.close();
  await close(page);
  await page.getByText(texts["lobby.footer.partnerApps"]).click();
  await page.locator("[class*=app-item_linked]").waitFor();
});
