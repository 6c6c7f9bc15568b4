/*
 * Checks what a player meets when the app starts: the right language, the stored balance and
 * settings, and a first page that needs little script. Several tests change the account directly
 * on the server and then reload, so that what appears afterwards must have been fetched or stored,
 * not just remembered by the page. The last one starts on an empty page, so that it can count and
 * hold back scripts from the first request on.
 */
import { expect, it } from "vitest";
import german from "#assets/texts/de.json";
import greek from "#assets/texts/el.json";
import english from "#assets/texts/en.json";
import { rulesIn } from "#server/games/slot-texts.ts";
import { accountOf, cardOf, openApp, sees, server } from "./player.ts";

// All three start with the same amount, and only the way of writing it differs. The page's
// language is the first two letters of the locale: de-DE gives de.
it.each([
  { locale: "en-US", texts: english, credits: "50,000" },
  { locale: "de-DE", texts: german, credits: "50.000" },
  { locale: "el-GR", texts: greek, credits: "50.000" },
])("greets a new player in $locale with level and credits", async ({ locale, texts, credits }) => {
  const page = await openApp({ locale });
  await sees(page, texts["lobby.filter.favourites"]);
  await sees(page, credits);
  expect(await page.locator("html").getAttribute("lang")).toBe(locale.slice(0, 2));
});

it("knows the player again, and keeps what was stored", async () => {
  const page = await openApp();
  await sees(page, "50,000");
  const account = await accountOf(page);
  // Changed on the server alone. The page can show 51,234 only after it has asked again.
  account.user.credits = 51_234;
  const preferences = { soundEffects: false, vibration: true, gamble: false, bigWinAnimation: true };
  await page.evaluate((value) => localStorage.setItem("PREFERENCES", value), JSON.stringify(preferences));

  await page.reload();
  await sees(page, "51,234");
  // Compares by identity: it must be the very same account, not a new one with equal values.
  expect(await accountOf(page)).toBe(account);
  expect(JSON.parse(await page.evaluate(() => localStorage.PREFERENCES))).toEqual(preferences);
});

it("speaks the language that the player has chosen elsewhere", async () => {
  const page = await openApp();
  await sees(page, "50,000");
  // The test means something only if the English rules are already stored on the device. Without
  // this wait the reload could come first, and there would be nothing outdated to overcome.
  await page.waitForFunction(
    (text) => localStorage["CACHE_API/v2/games/3"]?.includes(text),
    rulesIn("en").freeGames,
  );
  (await accountOf(page)).user.localeLanguage = "de";
  await page.reload();
  await sees(page, german["lobby.filter.favourites"]);
  // So do the games, though the device has kept what they said before. The rules stand there until the game begins.
  server.control.disturb("games/3/sessions", { delayMs: 5000 });
  await cardOf(page, 3).click();
  await sees(page, rulesIn("de").freeGames);
});

/** What the first page that greets the player is made of. The games' cards and all else come after it. */
const FIRST_SCRIPTS = /\/(rolldown-runtime|pages|app|screens|lobby)-[\w-]+\.js$/;
/**
 * Kept apart from the first scripts, so that the texts are let through but not counted.
 */
const ENGLISH_TEXTS = /\/en-[\w-]+\.js$/;

it("greets the player with at most 200 kB of script, the texts apart", async () => {
  const page = await openApp({}, "about:blank");
  const sizes: Promise<number>[] = [];
  page.on("requestfinished", (request) => {
    // The scripts are counted as they finish. Their sizes come as promises, which are collected
    // here and added up when the page stands.
    if (!FIRST_SCRIPTS.test(request.url())) return;
    sizes.push(request.sizes().then(({ responseBodySize }) => responseBodySize));
  });
  // A route that is neither continued nor aborted leaves its request hanging. Should the greeting
  // need any further script, the credits would never appear and the test would fail.
  await page.route("**/*.js", (route, request) => {
    // All others stay on their way.
    if (FIRST_SCRIPTS.test(request.url()) || ENGLISH_TEXTS.test(request.url())) return route.continue();
  });
  await page.goto(server.address);
  await sees(page, "50,000");
  const total = (await Promise.all(sizes)).reduce((sum, size) => sum + size, 0);
  // The lower bound guards the patterns. If the scripts got other names, little or nothing would
  // be counted, and a sum of 0 would pass the upper bound.
  expect(total).toBeGreaterThan(100_000);
  expect(total).toBeLessThan(200_000);
});
