/** Players with a browser each, for the journeys. All of one process play on one server, which a journey may disturb. */
import { fileURLToPath } from "node:url";
import { type BrowserContextOptions, chromium, type Page } from "playwright-core";
import { expect, vi } from "vitest";
import texts from "#assets/texts/en.json";
import { chance } from "#server/games/slot-rounds.ts";
import { startGameServer } from "#server/listen.ts";
import { findBrowser } from "../scripts/find-browser.ts";

export const PHONE = { width: 800, height: 360 };

const files = fileURLToPath(new URL("../dist", import.meta.url));
export const server = await startGameServer({ files });
// A journey that is about a bonus grants it; no other is held up by one.
server.world.bonuses.comeByThemselves = false;
export const browser = await chromium.launch({ executablePath: findBrowser() });

/** A browser whose player has been told already what there is in the lobby. */
export const knowingLobby: BrowserContextOptions = {
  storageState: {
    cookies: [],
    origins: [
      {
        origin: server.address,
        localStorage: [
          { name: "TOOLTIPS_SEEN", value: '["LOBBY_TIMED_BONUS_BUTTON","LOBBY_TEAM_UNLOCKED"]' },
        ],
      },
    ],
  },
};

const problems: string[] = [];

/** Opens the app in a browser that has never seen it, unless `storageState` says otherwise. */
export async function openApp(options: BrowserContextOptions = {}, address = server.address) {
  const context = await browser.newContext({ locale: "en-US", viewport: PHONE, ...options });
  const page = await context.newPage();
  page.on("pageerror", (error) => problems.push(error.message));
  await page.goto(address);
  return page;
}

/** Waits until the page shows the text. */
export const sees = (page: Page, text: string) => page.getByText(text, { exact: true }).first().waitFor();

/** The uppermost button of this name. */
export const buttonOf = (page: Page, name: string) => page.getByRole("button", { name, exact: true }).last();
export const press = (page: Page, name: string) => buttonOf(page, name).click();

/** Closes what lies on top, by its own button. Settles when it has gone. */
export async function close(page: Page) {
  // What is covered or still moves can't be touched.
  const button = page.locator("button[class*=round-smaller-close]:not([inert] *)").last();
  const closed = await button.elementHandle();
  await button.click();
  await closed?.waitForElementState("hidden");
}

/** What teams are good for, told to whoever comes to one for the first time: two taps on one page are one. */
export async function readTeamTutorial(page: Page) {
  await sees(page, texts["overlays.teamMissionsNoMember.tutorial.screen1.headline"]);
  for (const screen of ["screen2", "screen3", "screen4"] as const) {
    await press(page, texts["general.continue"]);
    await sees(page, texts[`overlays.teamMissionsNoMember.tutorial.${screen}.title`]);
  }
  await press(page, texts["common.letsgo"]);
}

export async function acceptTerms(page: Page) {
  await page.locator("[for=terms_and_conditions]").click();
  await page.getByRole("button", { name: texts["common.letsgo"] }).click();
}

/** The lobby's games, which scroll to the side. */
export const strip = (page: Page) => page.locator("[class*=scrollable-wrapper_lobby]");

/** A card is known by its game's picture; that of a bundle shows the pictures of several. */
export const cardOf = (page: Page, gameId: number) =>
  strip(page)
    .locator("[class*=game-spacer]")
    .filter({ has: page.locator(`img[src*="/games/${gameId}/"]`) })
    .filter({ hasNot: page.locator("[class*=highroller-bundle-card]") })
    .first();

export const scrollTo = (page: Page, left: number) =>
  strip(page).evaluate((element, left) => {
    element.scrollLeft = left;
  }, left);

/** Where the lobby's carousel stands. It turns by itself, and what is tapped has to be in front. */
export const slideInFront = (page: Page) => page.locator(".swiper-slide-active");

/** Settles when the intro has lifted and touches reach the game. */
export async function enterGame(page: Page, gameId: number) {
  await cardOf(page, gameId).click();
  const game = page.frameLocator("#slot");
  await game.locator(".reels").waitFor();
  await page.waitForFunction(() => document.elementFromPoint(innerWidth / 3, innerHeight / 5)?.id === "slot");
  return game;
}

/** Where the reels stop without a win, with twice the bet, and with five heroes in a row: 90 times the bet. */
const STOPS = { none: [3, 3, 3, 3, 3], small: [6, 3, 6, 9, 0], great: [0, 1, 3, 14, 2] };

/** Until the journey's end each spin wins as much, and each coin wins. Chance would let some players wait. */
export function bringLuck(win: keyof typeof STOPS = "small") {
  const stops = STOPS[win];
  let draws = 0;
  vi.spyOn(chance, "draw").mockImplementation((places) =>
    places === 2 ? 1 : (stops[draws++ % stops.length] ?? 0),
  );
}

/** Back to the lobby, once the game can be seen. */
export const leaveGame = (page: Page) => page.locator("[class*=home-icon]").click();

/** What a tour through the app has lifted out of the darkened screen. */
export const highlighted = (page: Page) => page.locator("[class*=highlight-portal-content]");

/** After their first game players are led to their profile. A tap beside it puts an end to that. */
export const declineTour = (page: Page) =>
  page.locator("[class*=highlight-spotlight_blocker]").click({ position: { x: 400, y: 20 } });

/** Fingers on a touch screen, each known by a number. */
export async function fingersOn(page: Page) {
  const device = await page.context().newCDPSession(page);
  const down = new Map<number, { id: number; x: number; y: number }>();
  const tell = (type: "touchStart" | "touchMove" | "touchEnd", touchPoints: { x: number; y: number }[]) =>
    device.send("Input.dispatchTouchEvent", { type, touchPoints });
  const put = (type: "touchStart" | "touchMove") => (id: number, x: number, y: number) =>
    tell(type, [...down.set(id, { id, x, y }).values()]);
  return {
    press: put("touchStart"),
    move: put("touchMove"),
    lift(id: number) {
      const finger = down.get(id);
      down.delete(id);
      return tell("touchEnd", finger && down.size > 0 ? [finger] : []);
    },
  };
}

/** The app goes to the background, or comes back. */
export async function setHidden(page: Page, isHidden: boolean) {
  await page.evaluate((value) => {
    Object.defineProperty(document, "hidden", { configurable: true, value });
    document.dispatchEvent(new Event("visibilitychange"));
  }, isHidden);
}

/** In another app, from which the player comes back. Links are written as "overlay=events". */
export const followLinks = (page: Page, ...links: string[]) =>
  page.evaluate((links) => {
    const turn = (hidden: boolean) => {
      Object.defineProperty(document, "hidden", { configurable: true, value: hidden });
      document.dispatchEvent(new Event("visibilitychange"));
    };
    turn(true);
    for (const link of links) {
      const [target = "", value = ""] = link.split("=");
      window.handleOpenUrl?.(`quillora://open?target=${target}&value=${value}`);
    }
    turn(false);
  }, links);

/** Hours pass in a moment, for the server and for a page that had `page.clock.install()`. */
export async function letTimePass(page: Page, ms: number) {
  if (!vi.isFakeTimers()) vi.useFakeTimers({ toFake: ["Date"], shouldAdvanceTime: true });
  vi.setSystemTime(Date.now() + ms);
  await page.clock.fastForward(ms);
}

/** The player's account on the server. */
export async function accountOf(page: Page) {
  const identifier: string = await page.evaluate(() => JSON.parse(localStorage.DEVICE_IDENTIFIER));
  const player = server.world.players.onDevice(identifier);
  if (!player) throw new Error("The server doesn't know this player");
  return player;
}

/** Lets the player pay in the browser without being asked for them, as after an earlier purchase. */
export async function saveDetails(page: Page) {
  const account = await accountOf(page);
  account.paymentDetails = { countryCode: "DE", countryCallingCode: "DE-49", phoneNumber: "151******78" };
}

/**
 * Takes an offer by what its button says, as "€ 4.99", and pays with one of the cards that the payment form has for tests,
 * with a hasty finger. What comes of it is the journey's to see.
 */
export async function pay(
  page: Page,
  offer: string,
  card: "Pays" | "Is refused" | "Asks your bank" = "Pays",
) {
  await press(page, offer);
  await press(page, card);
  await page.getByRole("button", { name: /^Pay / }).dblclick();
}

/** Buys what is offered, like somebody who has paid before, and puts the thanks away. */
export async function buy(page: Page, offer: string) {
  await saveDetails(page);
  await pay(page, offer);
  await sees(page, texts["vip.purchase.successful.title"]);
  await press(page, texts["common.ok"]);
}

/** For whoever looks into a journey that has failed. */
export async function tellWhatIsSeen() {
  for (const page of browser.contexts().flatMap((context) => context.pages())) {
    const text = await page.locator("body").innerText().catch(String);
    console.log(`${page.url()} shows:\n${text.replace(/\s*\n\s*/g, " | ")}`);
  }
}

/** Ends a journey: the server is calm again, all pages are closed, and none of them had an error. */
export async function endJourney() {
  vi.restoreAllMocks();
  vi.useRealTimers();
  server.control.calm();
  await Promise.all(browser.contexts().map((context) => context.close()));
  expect(problems.splice(0)).toEqual([]);
}
