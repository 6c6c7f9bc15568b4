/** How players keep their coins: on the next device, and with more than one account. */
import type { Page } from "playwright-core";
import { beforeEach, expect, it } from "vitest";
import texts from "#assets/texts/en.json";
import { FORCE_LEVEL } from "#core/constants.ts";
import {
  acceptTerms,
  accountOf,
  cardOf,
  declineTour,
  knowingLobby,
  leaveGame,
  openApp,
  press,
  sees,
  server,
} from "./player.ts";

// No high-roller tables are shown to them on their way.
beforeEach(() => server.control.changeSettings({ featureFlags: { highrollerBundles: false } }));

/** Types the answer to the question that is open. */
async function answer(page: Page, text: string) {
  // The locator is strict, so exactly one text box may be on the page. Enter sends the answer,
  // which spares this helper from knowing the label of each question's button.
  await page.getByRole("textbox").fill(text);
  await page.keyboard.press("Enter");
}

/** Guests of a high level are asked to register when they choose a game. The lobby has nothing new to tell them. */
async function openAsGuest(name: string) {
  const page = await openApp(knowingLobby);
  await cardOf(page, 2).waitFor();
  const account = await accountOf(page);
  // This changes the server's own record of the player. The open page knows nothing of it until
  // the reload below fetches the account again.
  Object.assign(account.user, { name, levelId: FORCE_LEVEL });
  // Until the server has told of the player's logins, nobody is asked.
  await Promise.all([page.waitForResponse(/\/v2\/profiles/), page.reload()]);
  await cardOf(page, 2).click();
  await sees(page, texts["popups.loginInformation.title"]);
  return { page, account };
}

/**
 * Needs an open popup that offers e-mail. It gives back the mail itself, so that a test can either
 * follow its link or type its token.
 */
async function askForMail(page: Page, address: string) {
  await press(page, texts["popups.login.email"]);
  await answer(page, address);
  await sees(page, texts["popups.loginEmail.verificationSent.title"]);
  // The mail is looked up only after the page has confirmed the sending. The check of the address
  // keeps an older mail, sent for an earlier step, from being taken for this one; it fails as well
  // when no mail was sent at all.
  const mail = server.world.mails.sent.at(-1);
  if (mail?.to !== address) throw new Error("No mail has come");
  return mail;
}

it("brings a player back to the coins after the browser has forgotten everything", async () => {
  const { page, account } = await openAsGuest("Ada");
  const { link } = await askForMail(page, "ada@example.com");
  await page.goto(link);
  await sees(page, texts["overlays.loginEmail.title"]);
  await press(page, texts["common.claim"]);
  // A new player starts with 50,000, so anything above that shows that the reward was booked. It
  // is polled because the click returns before the server has dealt with the claim.
  await expect.poll(() => account.user.credits).toBeGreaterThan(50_000);
  // The link has done its work, and tells nobody its secret any more.
  expect(page.url()).toBe(`${server.address}/`);

  // A second start stands for the browser that has forgotten everything: it gets a guest account
  // of its own, which the login must then replace with Ada's.
  const another = await openAsGuest("Nobody");
  await another.page.getByText(texts["popups.register.loginHint.button"], { exact: true }).click();
  await sees(another.page, texts["popups.login.with"]);
  // The first mail was used by its link, this one by the token typed in by hand, so both ways into
  // an account are walked.
  const { token } = await askForMail(another.page, "ada@example.com");
  await press(another.page, texts["overlays.preferences.account.profile.enterManualKey"]);
  await answer(another.page, token);
  await sees(another.page, "Welcome back, Ada!");
  // `toBe` compares identity: the page must now belong to the very same record on the server, not
  // to a new one that looks alike.
  expect(await accountOf(another.page)).toBe(account);
});

it("lets a player go over to another account and back, and mixes nothing up", async () => {
  // This player only has to exist and to own a registered address. The record is kept for
  // comparing after the switch.
  const elsewhere = await openAsGuest("First");
  await elsewhere.page.goto((await askForMail(elsewhere.page, "first@example.com")).link);
  await press(elsewhere.page, texts["common.claim"]);

  const { page, account: second } = await openAsGuest("Second");
  await page.goto((await askForMail(page, "second@example.com")).link);
  await press(page, texts["common.claim"]);
  // The player has registered for a game, and is led into it.
  await leaveGame(page);
  await declineTour(page);
  await cardOf(page, 2).locator("[class*=favour]").first().click();
  // Reads the stored text afresh at each call, and gives null when nothing is stored under that
  // key.
  const favourites = () => page.evaluate(() => localStorage.getItem("UI_LOBBY"));
  await expect.poll(favourites).toBe("[2]");

  // The favourites tell whether the accounts are kept apart. The second player marked game 2, so
  // the store holds "[2]"; after the switch to the first player, who marked none, it must be null,
  // and after the switch back "[2]" again.
  await switchBy(page, "first@example.com", "First");
  expect(await accountOf(page)).toBe(elsewhere.account);
  expect(await favourites()).toBeNull();

  await switchBy(page, "second@example.com", "Second");
  expect(await accountOf(page)).toBe(second);
  expect(await favourites()).toBe("[2]");
});

/** The player has asked for a mail to an address of another account. Its link leads there if the player wants it. */
async function switchBy(page: Page, address: string, name: string) {
  // The function runs in the browser and can't see the variables of the test, so the address is
  // handed over as an argument. Both entries are kept as JSON: the address is encoded before it is
  // stored, and the device's identifier is decoded before it is returned.
  const device: string = await page.evaluate((address) => {
    localStorage.EMAIL_PROFILE_VERIFICATION_EMAIL = JSON.stringify(address);
    return JSON.parse(localStorage.DEVICE_IDENTIFIER);
  }, address);
  // The mail is sent by the test server directly, without a popup, but for the identifier of this
  // page's device.
  server.world.mails.sendVerification(address, device, server.address);
  await page.goto(server.world.mails.sent.at(-1)?.link ?? "");
  await sees(page, texts["overlays.account.login.existingEmail.hint"]);
  // The question must name the account that the link leads to before it is answered with yes. The
  // name may stand in several places, so the first will do.
  await page.getByText(name).first().waitFor();
  await press(page, texts["common.yes"]);
  await sees(page, `Welcome back, ${name}!`);
  await press(page, texts["common.letsgo"]);
}

it("signs the player in with Google, and says so when that comes to nothing", async () => {
  const { page, account } = await openAsGuest("Grace");
  // The wait for the new window begins together with the press. If it began afterwards, a window
  // that opens at once would be missed.
  const open = async (button: string) => {
    const [service] = await Promise.all([page.waitForEvent("popup"), press(page, button)]);
    return service;
  };
  // Three windows are opened in turn. The failed and the cancelled one must each bring up the
  // button for another try, since the next step presses it; only the third signs the player in.
  await press(await open(texts["popups.login.google"]), "Fail");
  await press(await open(texts["overlays.facebook.error.connect"]), "Cancel");
  await press(await open(texts["overlays.facebook.error.connect"]), "Sign in");
  await press(page, texts["common.claim"]);
  // For an array this also checks the length, so the two attempts before must have left no profile
  // behind. Further fields of the profile are ignored.
  expect(account.profiles).toMatchObject([{ type: "google", googleUserId: "ada" }]);
});

it("lets in by e-mail when the device has no account any more", async () => {
  const { page: before, account } = await openAsGuest("Ada");
  await before.goto((await askForMail(before, "login@example.com")).link);
  await press(before, texts["common.claim"]);

  // Only the first login by device is refused. Later ones are answered as usual, so the player can
  // get in after following the link.
  server.control.disturb("logins/device", {
    refusal: { status: 401, info: { type: "unauthorized" } },
    times: 1,
  });
  const page = await openApp();
  await sees(page, texts["pages.login.welcome"]);
  await page.locator("[class*=round-email]").click();
  await acceptTerms(page);
  await answer(page, "login@example.com");
  await sees(page, texts["popups.loginEmail.verificationSent.title"]);
  await page.goto(server.world.mails.sent.at(-1)?.link ?? "");
  await sees(page, "Welcome back, Ada!");
  expect(await accountOf(page)).toBe(account);
});

it("deletes the account for good, and starts as somebody new", async () => {
  const page = await openApp();
  await sees(page, "50,000");
  const account = await accountOf(page);
  // An amount that no new player has. If 50,000 shows at the end, it can't be the balance of the
  // old account.
  account.user.credits = 61_234;
  await page.reload();
  await sees(page, "61,234");

  await page.locator("[class*=bar-icon_settings]").click();
  await page.getByText(texts["overlays.preferences.account.moreDetails"]).click();
  await page.locator("[class*=account-row] [class*=mini-trash]").last().click();
  await sees(page, texts["overlays.preferences.account.profile.removeWarning.title"]);
  await press(page, texts["overlays.preferences.account.profile.removeWarning.confirm"]);
  await sees(page, texts["overlays.preferences.account.profile.delayedDeletion.title"]);
  await press(page, texts["overlays.preferences.account.profile.removeWarning.confirm"]);
  // The code is part of the question, so it is read from the page: the first run of digits in the
  // sentence is what has to be typed.
  const question = await page.getByText(/enter this code: \d+/).innerText();
  // The right code makes the page load anew. The wait is set up before the answer is given, or a
  // quick load would go by unnoticed.
  const nextStart = page.waitForEvent("load");
  await answer(page, /\d+/.exec(question)?.[0] ?? "");
  await nextStart;
  await sees(page, "50,000");
  // The old record is still there and only marked, while the page already belongs to a different
  // one.
  expect(account.isToBeDeleted).toBe(true);
  expect(await accountOf(page)).not.toBe(account);
});
