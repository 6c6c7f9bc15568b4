/** Round trips through several games, for tickets. */
import type { Page } from "playwright-core";
import { beforeEach, expect, it } from "vitest";
import texts from "#assets/texts/en.json";
import { accountOf, bringLuck, cardOf, close, openApp, sees, server, slideInFront } from "./player.ts";

beforeEach(() => {
  // Lowers the level that tours ask for, so that a new player gets them at once. Both settings
  // belong to the server and must be in place before a test opens the app.
  server.control.changeSettings({ slotTour: { minimumUserLevel: 1 } });
  // Each goal is reached with the first spin.
  server.world.slotTours.goalSize = 0.01;
});

const toTours = (page: Page) => page.locator("[class*=slot-tours-with-tickets_icon]");
/** Newcomers read first what a tour is, page by page: two taps on one page are one. */
async function readTutorial(page: Page) {
  // The constant tuple keeps the numbers as 1, 2 and 3 in the type, so the key built from them is
  // checked against the texts. A plain number would not do.
  for (const number of [1, 2, 3] as const) {
    const headline = texts[`overlays.slotTours.tutorial.page${number}.headline`];
    // The headline must stand in the active slide before the tap. Otherwise the second tap could
    // still meet the page before, and the loop would be one page ahead of the screen.
    await page.locator(".swiper-slide-active").getByText(headline, { exact: true }).waitFor();
    await page.getByText(texts["general.continue"]).click();
  }
  await page.getByText(texts["common.letsgo"]).click();
}

/**
 * Serves both ways: its first match shows that the map is open, and its absence that the map has
 * closed.
 */
const goalsOnMap = (page: Page) => page.locator("[class*=tour-map_game]");

/** From the map into the game of a goal, and one spin there. */
async function playGoal(page: Page, number: number) {
  await goalsOnMap(page)
    .nth(number - 1)
    .getByRole("button")
    .last()
    .click();
  // A running game is left only when the player agrees.
  const offer = page.locator("[class*=highlight-game-template]").getByText(texts["common.playNow"]);
  // The first goal is started from the lobby, where no game has to be left and no such offer
  // appears. Waiting for it there would never end well.
  if (number > 1) await offer.click();
  await page.frameLocator("#slot").locator(".reels").waitFor();
  const account = await accountOf(page);
  const spinOn = async () => {
    await page.keyboard.press(" ");
    // Reads the account that was fetched once, and relies on the server changing that same object.
    // Without a tour or such a goal the answer is true, so the poll ends.
    return account.slotTour?.goals[number - 1]?.completed ?? true;
  };
  // The reels are there before they take keys. Space is therefore pressed every 500 ms until the
  // goal counts as reached.
  await expect.poll(spinOn, { interval: 500 }).toBe(true);
}

/** During a game the way to the tours lies in the drawer, which stays as the player has left it. */
async function openMapInGame(page: Page) {
  const tab = page.locator("[class*=in-game-drawer_tab]");
  // The question whether the drawer is visible is answered at once, without waiting. Asked before
  // the tab is there, it would say no even for a drawer that is about to stand open.
  await tab.waitFor();
  const drawer = page.locator("[class*=in-game-drawer_folded-out]");
  // The tab opens and closes, so a tap on it while the drawer is out would fold it in.
  if (!(await drawer.isVisible())) await tab.click();
  // What comes out with the drawer takes no second tap at first.
  await drawer.waitFor();
  await page.locator("[class*=indicator-icon_slot-tours]").last().click();
  await goalsOnMap(page).first().waitFor();
}

it("leads from the lobby through a tour's games to its bonus", async () => {
  bringLuck();
  const page = await openApp();
  await cardOf(page, 1).waitFor();
  const account = await accountOf(page);
  await toTours(page).click();
  await readTutorial(page);
  await page.getByText(texts["overlays.slotTours.hub.classicTour.findButton"]).click();
  await page.getByText(texts["popups.slotTours.confirmStart.button"]).click();
  await sees(page, texts["overlays.slotTours.map.claimButton.message.ongoing"]);
  expect(account.user.tickets).toBe(0);

  await playGoal(page, 1);
  await sees(page, texts["game.notification.slotTours.goalCompleted"]);
  await openMapInGame(page);
  await playGoal(page, 2);
  await openMapInGame(page);
  await playGoal(page, 3);
  // This text must have come before the drawer is opened for the last time.
  await page.locator("[class*=slot-tours-completed_text]").waitFor();

  await openMapInGame(page);
  await sees(page, texts["overlays.slotTours.map.claimButton.message.completed"]);
  // The bonus and the balance are noted before the claim, which changes both.
  const [bonus] = account.bonuses.waiting;
  const before = account.user.credits;
  await page.getByText(texts["common.claim"], { exact: true }).last().click();
  // The map goes away once the claim is through, so the balance is compared only after that.
  await goalsOnMap(page).first().waitFor({ state: "detached" });
  expect(bonus).toMatchObject({ type: "slot_tour", completed: true });
  // The balance may be higher, since games can pay as well. With 50,000 before and a bonus of
  // 3,000, at least 53,000 is expected.
  expect(account.user.credits).toBeGreaterThanOrEqual(before + (bonus?.credits ?? 0));
});

it("turns the map into the bonus when the tour's time is over while the player looks on", async () => {
  const page = await openApp();
  await cardOf(page, 1).waitFor();
  const account = await accountOf(page);
  // The voucher goes to an account the server already knows, and the reload makes the app look for
  // it.
  server.control.giveVoucher("SlotTour", 4, account);
  await page.reload();
  await slideInFront(page).getByText(texts["skyscraper.slotTour.button"]).click();
  await readTutorial(page);
  await page.locator("[class*=special-tour-card_container]").getByRole("button").click();
  await page.getByText(texts["popups.slotTours.confirmStart.button"]).click();
  await sees(page, texts["overlays.slotTours.map.claimButton.message.ongoing"]);
  // Closing the map doesn't end the tour. The icon leads straight back to it, without the tutorial
  // or the start being asked for again.
  await close(page);
  await toTours(page).click();
  await sees(page, texts["overlays.slotTours.map.claimButton.message.ongoing"]);

  // The tour ends at once while its map is open. There is no reload, so the map has to change by
  // itself.
  server.control.endSlotTourIn(0, account);
  await sees(page, texts["overlays.slotTours.map.claimButton.message.failed"]);
  await page.getByText(texts["common.claim"], { exact: true }).last().click();
  await goalsOnMap(page).first().waitFor({ state: "detached" });
  // No goal was played, and still there is a bonus to claim. It is the latest claimed one, and
  // differs from that of a finished tour by its mark.
  expect(account.bonuses.claimed.at(-1)).toMatchObject({ type: "slot_tour", completed: false });
});
