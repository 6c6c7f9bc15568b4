/** What a player does among the games. The phone's journeys install them. */
import type { Page } from "playwright-core";
import { expect, it } from "vitest";
import texts from "#assets/texts/en.json";
import {
  cardOf,
  close,
  declineTour,
  fingersOn,
  leaveGame,
  openApp,
  scrollTo,
  sees,
  strip,
} from "./player.ts";

const chooseFilter = (page: Page, filter: "all" | "favourites" | "jackpot" | "special") =>
  page.getByRole("button", { name: texts[`lobby.filter.${filter}`], exact: true }).click();

/**
 * Further than the strip reaches, so it stands for its end however many games there are.
 */
const END = 1_000_000;

it("shows all games down to the last one, and comes back from a game to the same place", async () => {
  const page = await openApp();
  await cardOf(page, 1).waitFor();
  await scrollTo(page, 700);
  await cardOf(page, 11).click();
  await leaveGame(page);
  await cardOf(page, 11).waitFor();
  // To the pixel where it was left, although the game has taken the lobby's place in between.
  expect(await strip(page).evaluate((element) => element.scrollLeft)).toBe(700);

  await declineTour(page);
  await scrollTo(page, END);
  // The button stands at the end of the games shown so far. It makes the strip longer, so the way
  // to the end has to be gone a second time before the last card, 59, is there.
  await strip(page).locator("[class*=get-more-slots-button] button").click();
  await cardOf(page, 21).waitFor();
  await scrollTo(page, END);
  await cardOf(page, 59).waitFor();
});

it("isn't left when a finger swipes, as other pages are", async () => {
  const page = await openApp({ hasTouch: true, isMobile: true });
  await cardOf(page, 1).waitFor();
  const fingers = await fingersOn(page);
  // The first swipe would only go back within the app.
  for (let swipe = 0; swipe < 2; swipe++) {
    await fingers.press(1, 300, 180);
    // Twenty small moves, from 320 to 700, as a finger makes them. One jump wouldn't be taken for
    // a swipe as surely.
    for (let x = 320; x <= 700; x += 20) await fingers.move(1, x, 180);
    await fingers.lift(1);
  }
  // A filter that still works shows that the app is there. Had the browser gone back, there would
  // be no button to press.
  await chooseFilter(page, "jackpot");
  await cardOf(page, 27).waitFor();
});

it("shows what a filter is for, and remembers the favourites", async () => {
  const page = await openApp();
  await cardOf(page, 1).waitFor();
  await chooseFilter(page, "jackpot");
  await cardOf(page, 27).waitFor();
  // Counted after card 27 has come, so the filter has done its work, and a game without a jackpot
  // is gone.
  expect(await cardOf(page, 1).count()).toBe(0);

  await chooseFilter(page, "favourites");
  await sees(page, texts["lobby.filter.favourites.empty.title"]);
  await chooseFilter(page, "all");
  // The label on the card marks it as a favourite. The reload comes next, so the mark must have
  // been stored and not just kept in the running page.
  await cardOf(page, 2).locator("label").click();
  await page.reload();
  await cardOf(page, 1).waitFor();
  await chooseFilter(page, "favourites");
  await cardOf(page, 2).waitFor();
  // Exactly one place is left in the strip. Polled, as the other cards may take a moment to go.
  await expect.poll(() => strip(page).locator("[class*=game-spacer]").count()).toBe(1);
});

it("finds a game by its name and presents it", async () => {
  const page = await openApp();
  await cardOf(page, 1).waitFor();
  // fill replaces what stands in the field, so the terms don't pile up.
  const search = async (term: string) => {
    await page.getByRole("textbox").fill(term);
    await page.keyboard.press("Enter");
  };
  await page.locator("[class*=filter-icon] button").first().click();
  // Two letters, one short of the three that the message asks for.
  await search("ho");
  await sees(page, texts["overlays.search.searchTerm.tooShort"].replace("{{number}}", "3"));
  await search("zebra");
  await sees(page, texts["overlays.search.searchTerm.noResult"].replace("{{searchTerm}}", "zebra"));
  await page.getByRole("button", { name: "zebra" }).click();
  await search("heist");
  await page.getByRole("button", { name: "Honey Heist" }).click();
  await page.locator("[class*=highlight]").getByText("The bees know. The bees always know.").waitFor();
});

it("sells games that the player can't open yet, and tells which ones the device can't run", async () => {
  const page = await openApp();
  await cardOf(page, 1).waitFor();
  await scrollTo(page, END);
  // A locked game is recognised by its request: a tap on card 17 asks for v2/games/17 with its
  // price. The wait begins before the tap, so a quick request isn't missed.
  for (const gameId of [17, 18]) {
    const offer = page.waitForRequest((request) =>
      request.url().includes(`v2/games/${gameId}?withPrice=true`),
    );
    await cardOf(page, gameId).click();
    await offer;
    await close(page);
  }
  // This game can't run on the device, so a message comes in place of an offer.
  await cardOf(page, 15).click();
  await sees(page, texts["popups.blacklisted.game.start.error"]);
  await page.getByRole("button", { name: texts["common.ok"] }).click();
  await page.getByText(texts["popups.blacklisted.game.start.error"]).waitFor({ state: "detached" });
});

it("turns the carousel by itself and under the finger, but not behind a popup", async () => {
  const page = await openApp();
  const shown = page.locator(".swiper-slide-active img").first();
  const pictureOf = () => shown.getAttribute("src");
  const first = await pictureOf();
  // Nobody has touched it yet, so a new picture means that it has turned by itself.
  await expect.poll(pictureOf).not.toBe(first);

  const { x, y, width } = (await page.locator(".swiper").boundingBox()) ?? { x: 0, y: 0, width: 0 };
  // Drags from 80 to 10 percent of the width, for example from 800 to 100 if it is 1000 wide, in
  // eight steps. It returns the picture shown right after the finger is lifted.
  const swipe = async () => {
    // Until it stands still.
    await page.waitForTimeout(700);
    await page.mouse.move(x + 0.8 * width, y + 100);
    await page.mouse.down();
    await page.mouse.move(x + 0.1 * width, y + 100, { steps: 8 });
    await page.mouse.up();
    return pictureOf();
  };
  // It may turn by itself at the same moment.
  await expect.poll(swipe).toBe(first);
  // A swipe that was taken for a tap on a picture could have started a game.
  expect(await page.locator("iframe#slot").count()).toBe(0);

  await scrollTo(page, END);
  await cardOf(page, 15).click();
  await sees(page, texts["popups.blacklisted.game.start.error"]);
  // Read once the popup is there. If the carousel went on behind it, another picture would be
  // showing five seconds later.
  const behindPopup = await pictureOf();
  await page.waitForTimeout(5000);
  expect(await pictureOf()).toBe(behindPopup);
});
