/** Links from outside lead to their screens, and the browser's back button back from there. */
import type { Page } from "playwright-core";
import { expect, it } from "vitest";
import texts from "#assets/texts/en.json";
import { accountOf, cardOf, enterGame, followLinks, openApp, sees, server } from "./player.ts";

/**
 * Also true at once for a text that was never there, so see the text first.
 */
const isGone = (page: Page, text: string) =>
  page.getByText(text, { exact: true }).waitFor({ state: "detached" });

/** The back button does its work once for each time the player has touched the app. */
async function touchAndGoBack(page: Page) {
  await page.keyboard.press("Shift");
  await page.goBack();
}

it("opens the screen of a link once, for somebody who has never played, and goes back from it", async () => {
  const page = await openApp({}, `${server.address}/?target=overlay&value=partner-apps`);
  await sees(page, texts["overlays.partnerApps.title"]);
  // The link is taken out of the address once it has been followed. That is why the reload at the
  // end of this test stays in the lobby.
  expect(new URL(page.url()).search).toBe("");
  await touchAndGoBack(page);
  await isGone(page, texts["overlays.partnerApps.title"]);

  // With no screen left to close, the back button asks whether to quit, and once more takes the
  // question away.
  await touchAndGoBack(page);
  await sees(page, texts["popups.quitApp.title"]);
  await touchAndGoBack(page);
  await isGone(page, texts["popups.quitApp.title"]);

  await page.reload();
  await cardOf(page, 2).waitFor();
  // The count doesn't wait, so the card has to be there first: the app is then through with its
  // start and would have opened the screen.
  expect(await page.getByText(texts["overlays.partnerApps.title"], { exact: true }).count()).toBe(0);
});

it("follows a link also when the player has lost patience with the start, and begins it again", async () => {
  const page = await openApp();
  await cardOf(page, 2).waitFor();
  // The login hangs for a minute, far longer than the test needs, so the reload surely hits a
  // start that isn't finished.
  server.control.disturb("v2/logins", { delayMs: 60_000 });
  const login = page.waitForRequest(/logins/);
  await page.goto(`${server.address}/?target=overlay&value=partner-apps`);
  await login;
  // Before the reload, or the second login would hang too.
  server.control.calm();
  await page.reload();
  await sees(page, texts["overlays.partnerApps.title"]);
});

it("lays the screen of a link over the running game, and asks before the game is left", async () => {
  const page = await openApp();
  const game = await enterGame(page, 2);
  // The same link twice gives one screen: after a single step back its title has to be gone.
  await followLinks(page, "overlay=events", "overlay=events");
  await sees(page, texts["overlays.events.title"]);
  await touchAndGoBack(page);
  await isGone(page, texts["overlays.events.title"]);

  // This click is the touch that the back button needs, so goBack is called without the Shift key.
  await game.locator(".reels").click();
  await page.goBack();
  await sees(page, texts["popups.closeGameSession.title"]);
});

/** What a link asks for, and what a newcomer reads then. */
const SCREENS = {
  "overlay=friends-inactive": texts["overlays.friends.inactive.description"],
  "overlay=highroller-levels-general-tutorial":
    texts["overlays.highrollerLevels.onboardingScreen4.allPlayers.body"],
  "overlay=player-profile:avatars": texts["overlays.avatars.title"],
  "overlay=spin-off": texts["popups.spinOff.inbound.error"],
  "overlay=timed-bonus": texts["common.timedBonus"],
  "popup=xp": texts["popups.xp.yourLevel"],
};

it("opens the screen that a link names, and goes back from it to the lobby", {
  timeout: 240_000,
}, async () => {
  const page = await openApp();
  await cardOf(page, 2).waitFor();
  // One page goes through them all. Each screen must be gone before the next link, or it would
  // still lie there when the next one is looked for.
  for (const [link, text] of Object.entries(SCREENS)) {
    await followLinks(page, link);
    // Looks only inside the screens that are laid over the lobby, since the same words may stand
    // in the lobby itself.
    const onTop = page.locator("[class*=transition_content]").getByText(text, { exact: true }).first();
    await onTop.waitFor();
    await touchAndGoBack(page);
    await onTop.waitFor({ state: "detached" });
  }
});

it("leads a message to the account that it is for", async () => {
  const other = await openApp();
  await sees(other, "50,000");
  const login = await other.evaluate(() => localStorage.LOGIN_DATA);
  // The stored logins are an object with the support id as its key. A fresh device has one entry,
  // and the end of the test compares its id with the account in use.
  const [supportId] = Object.keys(JSON.parse(login));

  // Both accounts have been used on this device, where the message was opened.
  const page = await openApp();
  await sees(page, "50,000");
  // The function runs in the page and can't see the variables of the test, so they are handed over
  // as an argument.
  await page.evaluate(
    ([login, supportId]) => {
      // The page's own login is kept and the other one added, so the device knows both accounts.
      const logins = { ...JSON.parse(localStorage.LOGIN_DATA), ...JSON.parse(login) };
      const message = { target: "overlay", value: "events", params: { supportIds: [supportId] } };
      localStorage.LOGIN_DATA = JSON.stringify(logins);
      // Left in the storage as a task, which the app finds at its next start. It names the other
      // account, so the app offers to change over first.
      localStorage.INBOUND_TASKS = JSON.stringify([message]);
    },
    [login, supportId] as const,
  );
  await page.reload();
  await page.getByRole("button", { name: texts["popups.pushLogin.changeAccount"] }).click();
  await sees(page, texts["popups.account.switched.description"]);
  // The message has outlived the change of accounts: its screen opens after the other player is
  // logged in.
  await sees(page, texts["overlays.events.title"]);
  expect((await accountOf(page)).user.supportId).toBe(supportId);
});
