/** What a new player meets when nobody steps in: one thing after the other, and none of them twice. */
import type { Page } from "playwright-core";
import { beforeEach, expect, it } from "vitest";
import texts from "#assets/texts/en.json";
import {
  accountOf,
  buttonOf,
  cardOf,
  close,
  highlighted,
  knowingLobby,
  leaveGame,
  letTimePass,
  openApp,
  press,
  readTeamTutorial,
  sees,
  server,
} from "./player.ts";

const MINUTE_MS = 60_000;
const DAY_MS = 24 * 60 * MINUTE_MS;
/** On a machine that has much else to do. */
const EVENING_MS = 4 * MINUTE_MS;

// Vitest runs the function that the hook returns once the test is over. The server's world is
// shared, so without this the flag would stay on for whatever runs next.
beforeEach(() => {
  const { bonuses } = server.world;
  bonuses.comeByThemselves = true;
  return () => {
    bonuses.comeByThemselves = false;
  };
});

/**
 * The claim comes first, and its press brings up the button to go on. Both days end their bonus
 * this way.
 */
async function collectDailyBonus(page: Page) {
  await press(page, texts["common.claim"]);
  await press(page, texts["dailyBonus.continue"]);
}

/** The lobby is there, and nothing lies over it. */
async function isFree(page: Page) {
  // elementFromPoint gives the topmost element in the middle of the window, and closest climbs
  // from there. A popup over the lobby isn't inside its scrollable wrapper, so the result is
  // nothing and the wait goes on until the popup is gone.
  await page.waitForFunction(() =>
    document.elementFromPoint(innerWidth / 2, innerHeight / 2)?.closest("[class*=scrollable-wrapper_lobby]"),
  );
}

it(
  "fills the first evening",
  async () => {
    const page = await openApp();
    const welcome = buttonOf(page, texts["popup.welcomeBonus.claim"]);
    await welcome.waitFor();
    // The count doesn't wait. It is taken while the welcome bonus is on the screen, and proves
    // that the daily bonus stays back until that one has been claimed.
    expect(await buttonOf(page, texts["common.claim"]).count()).toBe(0);
    await welcome.click();
    await collectDailyBonus(page);

    // The lobby leads to a first game, where each level brings a bonus.
    await highlighted(page).locator("img").first().click();
    const game = page.frameLocator("#slot");
    await game.locator(".reels").waitFor();
    // This is the server's own record of the player, not a copy: the levels and friends read from
    // it further down have changed without another call.
    const account = await accountOf(page);
    const celebration = page.getByText(texts["overlays.levelUp.description"]);
    // One round of the poll: press first, then look. The celebration is seen at the earliest in
    // the round after the spin that brought it, or in the same one if it is there at once.
    const spinOn = async () => {
      await page.keyboard.press(" ");
      return celebration.isVisible();
    };
    // The space bar is pressed again about twice a second until the celebration shows. The level
    // on the server must then be exactly the next one, so a level that is skipped or celebrated
    // late fails here.
    for (const level of [2, 3, 4]) {
      await expect.poll(spinOn, { interval: 500, timeout: MINUTE_MS }).toBe(true);
      expect(account.user.levelId).toBe(level);
      // From now on with the highest bet.
      await page.getByText(/^Place MaxBet/).click();
      await press(page, texts["common.claim"]);
      // The next round polls for the same text. If the old celebration still stood there, the poll
      // would end at once, and level 3 would be expected while the player is at level 2.
      await celebration.waitFor({ state: "detached" });
    }
    await leaveGame(page);
    // The third one has opened another game.
    await sees(page, texts["overlays.gameOutro.unlockGame.title"]);
    await close(page);

    await highlighted(page).getByText(texts["popups.profile.title"], { exact: true }).click();
    await highlighted(page).locator("[class*=mini-edit]").click();
    await page.locator("form input").fill("Flo");
    await page.keyboard.press("Enter");
    await highlighted(page).getByText(texts["overlays.avatars.title"]).click();

    await page.locator("[class*=navigation_friends]").click();
    await sees(page, texts["overlays.friends.active.friendRequest"].replace("{{name}}", "Lucky Luca"));
    // The count is compared with what it was before, so the check holds whatever friends the
    // player has from the start.
    const friendsBefore = account.friendIds.length;
    await page.locator("[class*=round-check]").click();
    await expect.poll(() => account.friendIds.length).toBe(friendsBefore + 1);
    await close(page);

    // From here on Playwright's clock drives the page's Date and timers. The spins before it ran
    // in real time.
    await page.clock.install();
    await letTimePass(page, 2 * MINUTE_MS);
    await page.getByText(texts["lobby.timedBonus.tooltip"]).click();
    await page.locator("[class*=timed-bonus-button] button").click();
    await press(page, texts["common.claim"]);
    await page.getByText("Next bonus ready in").waitFor();
    await close(page);

    await page.getByRole("button", { name: texts["overlays.events.title"] }).click();
    await sees(page, texts["common.findNow"]);
    await close(page);
    await page.getByText(texts["topbar.purchase"], { exact: true }).click();
    await page.getByText(/€\s99\.99/).waitFor();
    await close(page);
    // The evening ends with nothing left to close: a further popup over the lobby would let this
    // wait run out.
    await isFree(page);
  },
  EVENING_MS,
);

it("has more to offer on the next day", async () => {
  // The high rollers' tables have a journey of their own.
  server.control.changeSettings({ featureFlags: { highrollerBundles: false } });
  const page = await openApp(knowingLobby);
  await press(page, texts["popup.welcomeBonus.claim"]);
  await collectDailyBonus(page);
  // The evening was a long one.
  const account = await accountOf(page);
  // The change is made in the server's record behind the page's back. The page learns of the name
  // and the level when it is loaded again below.
  Object.assign(account.user, { name: "Flo", levelId: 11 });
  account.profiles.push({ id: account.user.id, type: "email", email: "flo@example.com" });

  await page.clock.install();
  await letTimePass(page, DAY_MS);
  await page.reload();
  await buttonOf(page, texts["common.claim"]).waitFor();
  // The streak counts the day before as 1, and has reached 2 by the time the bonus is offered,
  // before it is claimed.
  expect(account.bonuses.loginStreak).toBe(2);
  await collectDailyBonus(page);
  await sees(page, "Ready for take-off?");
  await close(page);
  await isFree(page);

  await page.locator("[class*=special-deal]").first().click();
  await sees(page, texts["popups.specialdeal.title"]);
  await close(page);

  await page.getByText(texts["lobby.footer.yourTeam"], { exact: true }).click();
  await readTeamTutorial(page);
  await page.getByText("Slow but Golden").click();
  await sees(page, "Saoirse");
  await press(page, texts["overlays.teamMissionsNoMember.join.button.join"]);
  await press(page, texts["button.toMission"]);
  // Polled, because the page's request may still be on its way to the server after the press.
  await expect.poll(() => server.world.teams.of(account.user.id)).toBeDefined();
  await close(page);

  // A start on the same day brings nothing more: neither the daily bonus nor the offer after it
  // may lie over the lobby again.
  await page.reload();
  await cardOf(page, 1).waitFor();
  await isFree(page);
});
