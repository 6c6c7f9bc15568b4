/** The build for phones, in a shell that is a little out of date. */
import { execFileSync } from "node:child_process";
import { mkdtempSync } from "node:fs";
import { readdir, readFile, rm } from "node:fs/promises";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { fileURLToPath } from "node:url";
import type { Page } from "playwright-core";
import { afterAll, beforeAll, expect, it } from "vitest";
import texts from "#assets/texts/en.json";
import { startGameServer } from "#server/listen.ts";
import { coinpacks } from "#server/shop/goods.ts";
import { openPhoneFiles } from "./phone-files.ts";
import { installShell } from "./phone-shell.ts";
import { browser, close, leaveGame, PHONE, scrollTo, sees } from "./player.ts";

/**
 * Made while the file loads and not in beforeAll, because the table of the first test needs the
 * path when tests are collected.
 */
const files = mkdtempSync(join(tmpdir(), "phone-"));
let server: Awaited<ReturnType<typeof startGameServer>>;

beforeAll(async () => {
  // The folder lies outside the project, where Vite empties it only when told to. The limit of two
  // minutes below leaves time for the build.
  execFileSync("npx", ["vite", "build", "--mode", "native", "--outDir", files, "--emptyOutDir"], {
    env: {
      ...process.env,
      NODE_ENV: "production",
      VITE_PUSH_APP_KEY: "journey",
      VITE_VIDEO_ADS_GAME_ID: "1",
    },
    stdio: "pipe",
  });
  // Serves the folder that the build went to. The phones keep their files there too, each in a
  // folder of its own.
  server = await startGameServer({ files });
  // Bonuses come when a test grants them, so none gets in the way of the other journeys.
  server.world.bonuses.comeByThemselves = false;
}, 120_000);

afterAll(async () => {
  await server.stop();
  await rm(files, { recursive: true });
});

/** By these words the code of each platform is known. */
const MARKS = { phone: "deviceBridge", browser: "getRandomValues", development: "[Local Game]" };

// The browser's build is read from dist and isn't made here, so it must exist beforehand.
it.each([
  { platform: "phone", folder: files },
  { platform: "browser", folder: fileURLToPath(new URL("../dist", import.meta.url)) },
])("is built with the code of its own platform only: $platform", async ({ platform, folder }) => {
  const scripts = (await readdir(`${folder}/assets`)).filter((name) => name.endsWith(".js"));
  const code = (
    await Promise.all(scripts.map((name) => readFile(`${folder}/assets/${name}`, "utf8")))
  ).join();
  // Collects the names of the marks found in the code and expects exactly one. A phone build that
  // also held the browser's mark would give "phone" and "browser", and fail.
  expect(Object.entries(MARKS).flatMap(([name, mark]) => (code.includes(mark) ? name : []))).toEqual([
    platform,
  ]);
});

/**
 * Counts up so that each phone has its own folder and identifier, and thereby starts with no games
 * installed.
 */
let phones = 0;

async function openPhone(appVersion = "1.0.0") {
  phones += 1;
  // Within what the server serves, so that a game's frame reaches the files of its folder.
  const folder = `phone-${phones}`;
  const phoneFiles: Record<string, (...values: never[]) => Promise<unknown>> = openPhoneFiles(files);
  const context = await browser.newContext({ viewport: PHONE });
  await context.exposeFunction("askPhone", (operation: string, ...values: never[]) =>
    phoneFiles[operation]?.(...values),
  );
  // Runs again at each load, so a reload keeps the files on disk but starts with a fresh shell.
  // The function is sent as text, hence its values come as an argument.
  await context.addInitScript(installShell, { appVersion, folder });
  const page = await context.newPage();
  // Both lists are filled from before the first load and go on across reloads, so tests can
  // compare earlier and later states.
  const reports: string[] = [];
  const requests: string[] = [];
  page.on("console", (message) => reports.push(message.text()));
  page.on("request", (request) => requests.push(request.url()));
  await page.goto(server.address);
  return { page, reports, requests };
}

/** A phone shows its own copies of the pictures. */
const gameCard = (page: Page, gameId: number) =>
  page.locator('[role="button"]', { has: page.locator(`img[src*="games_${gameId}_square"]`) });

it("starts without the plugins that the shell lacks, and reports each once", async () => {
  const { page, reports } = await openPhone("1.0.0");
  // The balance of a new player shows that the app is up; the reports are counted after that.
  await sees(page, "50,000");
  for (const plugin of ["audio", "localNotifications", "badge"]) {
    expect(reports.filter((report) => report.includes(`[Safeguard] ${plugin} not defined`))).toHaveLength(1);
  }
});

it("installs a game, lets the player call that off or try it again, and keeps the game", async () => {
  const { page, requests } = await openPhone();
  const card = gameCard(page, 1);
  await card.waitFor();

  // What tells on the cards of a series that they are to be installed doesn't stand behind its banner.
  const series = page.locator("[class*=linked-jackpot-container]").first();
  // Rectangles are turned into plain objects, since that is what can be passed from the page to
  // the test.
  const placesOf = (name: string) =>
    series
      .locator(`[class*=${name}]`)
      .evaluateAll((elements) => elements.map((element) => element.getBoundingClientRect().toJSON()));
  const [banner] = await placesOf("linked-jackpot-banner");
  const marks = await placesOf("touchable_download");
  // Without any marks the loop below would check nothing and pass.
  expect(marks.length).toBeGreaterThan(0);
  // Distances count from the top, so a mark ending at or before the banner's top lies wholly above
  // it.
  for (const { bottom } of marks) expect(bottom).toBeLessThanOrEqual(banner.top);

  // Holds the download back for ten seconds, long enough to call it off while it is loading.
  server.control.disturb("GET games/1", { delayMs: 10_000 });
  await card.click();
  await sees(page, texts["games.download.loading"]);
  await page.locator("[class*=micro-close]").click();
  await card.waitFor();
  server.control.calm();

  // This time the download fails, which must lead to a message with a button to try again.
  server.control.disturb("GET games/1", { refusal: { status: 500, info: {} } });
  await card.click();
  // At its first start the server is still busy painting the games' pictures.
  await page.getByText(texts["games.download.error"]).waitFor();
  server.control.calm();
  // Awaited from before the click. The address lies in the phone's own folder, so the scene comes
  // from the installed copy and not from the server's original.
  const scene = page.waitForResponse(/phone-\d+\/games\/1_GVID_1001\/scene\.webp$/);
  await page.locator("[class*=round-reload]").click();
  expect((await scene).status()).toBe(200);

  await leaveGame(page);
  await card.waitFor();
  // Counts requests for the archive itself; the addresses of the installed files differ from it.
  const downloads = () => requests.filter((url) => url === `${server.address}/games/1`).length;
  // The earlier attempts are included, so what matters is that the number doesn't grow after the
  // reload.
  const before = downloads();
  await page.reload();
  await card.click();
  await page.locator("iframe").waitFor();
  expect(downloads()).toBe(before);
});

it("sells coins and a game at the store's price, and leads to both", async () => {
  const { page } = await openPhone();
  await sees(page, "50,000");
  const ok = page.getByRole("button", { name: texts["common.ok"] });
  await page.getByText(texts["topbar.purchase"], { exact: true }).click();
  // The largest would open all games, too.
  await page.getByRole("button", { name: "€ 4.99" }).last().click();
  await ok.click();
  await sees(page, "Congratulations, you are VIP Bronze!");
  await ok.click();
  // The pack clicked above is the last button at this price, and the server's list must end with
  // the same pack. Its credits come on top of the 50,000 a new player has.
  const balance = (50_000 + (coinpacks.at(-1)?.credits ?? 0)).toLocaleString("en-US");
  await sees(page, balance);
  await close(page);

  // Far more than the lobby's length, to reach its end, where the card is looked for.
  await scrollTo(page, 100_000);
  await gameCard(page, 18).click();
  await page.getByRole("button", { name: "€ 4.99" }).click();
  await ok.click();
  await page.locator("[class*=highlight-game-template]").getByText(texts["common.playNow"]).click();
  await page.locator("iframe").waitFor();
});

it("measures players only until they withdraw their consent, also the next time", async () => {
  const { page, reports } = await openPhone();
  // Filters anew on each call, so a result kept earlier isn't changed by later reports.
  const measured = () => reports.filter((report) => report.startsWith("[Measured]"));
  await expect.poll(measured).toContain("[Measured] page:lobby");
  await page.locator("[class*=bar-icon_settings]").click();
  await expect.poll(measured).toContain("[Measured] overlay:preferences");
  const withdraw = page
    .locator("section", { hasText: texts["overlays.preferences.privacy.google.title"] })
    .locator("[class*=round-google]");
  await withdraw.click();
  // The withdrawal must be stored before the reload, or the next start would not know of it. The
  // entry may not exist at first.
  await page.waitForFunction(() => localStorage.GOOGLE_CONSENTS?.includes("false"));

  const before = measured();
  await page.reload();
  await sees(page, "50,000");
  await page.locator("[class*=bar-icon_settings]").click();
  // The button proves that the settings are open again. Opening them was measured before the
  // withdrawal, so an unchanged list shows that measuring has stopped.
  await withdraw.waitFor();
  expect(measured()).toEqual(before);
});

it("opens what a message speaks of, and adds a film that was watched to the bonus there", async () => {
  const { page } = await openPhone();
  await sees(page, "50,000");
  // The film will add 1,000 to these 6,000, which makes the 7,000 expected at the end.
  server.control.grantBonus("timed", { credits: 6000, baseCredits: 6000, claimableAt: undefined });
  // The app sets this callback while starting. Sent earlier, the message would vanish unnoticed,
  // as the call below is optional.
  await page.waitForFunction(() => window.xtremePushResponseCallback);
  const data = { target: "overlay", value: "timed-bonus" };
  await page.evaluate((message) => window.xtremePushResponseCallback?.({ message }), { type: "push", data });
  await page.locator("[class*=round-video]").click();
  await sees(page, texts["overlays.timedBonus.video.watched"]);
  await sees(page, "7,000");
});

it("asks for a newer app and logs nobody in", async () => {
  // Versions must be compared part by part as numbers: 9 is less than 10, while as text "1.9.0"
  // would come after "1.10.0". The setting stays in force on the shared server, so a test added
  // below would meet it too.
  server.control.changeSettings({ application: { androidLowestVersionAllowed: "1.10.0" } });
  const { page, requests } = await openPhone("1.9.0");
  await sees(page, texts["popups.updateRecommended.title"]);
  await page.getByRole("button", { name: texts["popups.updateRecommended.gotoAppStore"] }).waitFor();
  // Checked once the popup is there, when a login would otherwise have been sent already.
  expect(requests.filter((url) => url.includes("v2/logins"))).toEqual([]);
});
