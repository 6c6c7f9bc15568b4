/** On the day of an update: the app's files are replaced while players have it open. */
import { cpSync, mkdtempSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { fileURLToPath } from "node:url";
import { afterAll, expect, it } from "vitest";
import texts from "#assets/texts/en.json";
import { startGameServer } from "#server/listen.ts";
import { bringLuck, buttonOf, cardOf, close, openApp, press, sees } from "./player.ts";

/**
 * A copy of the built app, because update renames its files. The build itself stays as it is for
 * the other tests.
 */
const files = mkdtempSync(join(tmpdir(), "versions-"));
cpSync(fileURLToPath(new URL("../dist", import.meta.url)), files, { recursive: true });
/**
 * A server of its own for the copy, not the one from player.ts. That is why openApp gets the
 * address here, and players are looked up in this server's world.
 */
const server = await startGameServer({ files });
// No bonus may lie over the lobby, where the tests tap straight away.
server.world.bonuses.comeByThemselves = false;
// The server goes first, as it still serves from the folder that is removed after it.
afterAll(async () => {
  await server.stop();
  rmSync(files, { recursive: true });
});

/**
 * Counted on through all tests and never set back, so an update gives names that no page has seen
 * before.
 */
let version = 1;

/** Scripts and sheets get other names, as with each build, and nothing is left of the last ones. */
function update() {
  version += 1;
  // Puts the version between the eight characters and the ending: menu-Ab12Cd34.js becomes
  // menu-Ab12Cd34.v2.js, and .v3.js at the next update, since an old version is matched and
  // dropped. The same replacement serves for file names and for the names inside the files, so the
  // two stay in step.
  const rename = (text: string) => text.replace(/(-[\w-]{8})(?:\.v\d+)?\.(js|css)\b/g, `$1.v${version}.$2`);
  const code = readdirSync(join(files, "assets")).filter((name) => /\.(js|css)$/.test(name));
  // The two pages are rewritten, as they name scripts and sheets, but their own names don't fit
  // the pattern, so renaming them changes nothing.
  for (const name of ["index.html", "game-host.html", ...code.map((file) => `assets/${file}`)]) {
    const content = readFileSync(join(files, name), "utf8");
    writeFileSync(join(files, name), rename(content));
    // Moved and not copied: a page opened before the update finds nothing under the old name, and
    // that is what the tests are about.
    renameSync(join(files, name), join(files, rename(name)));
  }
}

/** A player who has looked around in the lobby, and has paid with a card before. */
async function enterLobby() {
  const page = await openApp({}, server.address);
  await cardOf(page, 1).waitFor();
  // The identifier is stored as JSON. It leads from the page to the player's record on this
  // server.
  const identifier: string = await page.evaluate(() => JSON.parse(localStorage.DEVICE_IDENTIFIER));
  const player = server.world.players.onDevice(identifier);
  if (!player) throw new Error("The server doesn't know this player");
  // With these details the payment skips the questions for a new customer. The test that needs
  // them takes the details away again.
  player.paymentDetails = { countryCode: "DE", countryCallingCode: "DE-49", phoneNumber: "151******78" };
  return { page, player };
}

/** Where the lobby leads to, and what is read there. */
const places = {
  [texts["topbar.purchase"]]: "€ 4.99",
  [texts["popups.profile.title"]]: texts["overlays.friends.title"],
  [texts["lobby.footer.yourTeam"]]: texts["overlays.teamMissionsNoMember.tutorial.screen1.headline"],
  [texts["overlays.events.title"]]: texts["overlays.events.empty"],
  [texts["lobby.footer.partnerApps"]]: texts["overlays.partnerApps.headline"],
};

it("leads to what is tapped, though the code for it is gone", async () => {
  // Everybody is in the lobby, with the old code loaded, before update is called. A page opened
  // later would know the new names.
  const visitors = await Promise.all(
    Object.entries(places).map(async ([name, title]) => ({ name, title, ...(await enterLobby()) })),
  );
  // For whoever comes last, not even what draws the screens is there yet.
  visitors.push({ name: texts["topbar.purchase"], title: "€ 4.99", ...(await enterLobby()) });
  update();
  // The visits run side by side: map starts them, and Promise.all waits for the last one or fails
  // with the first.
  const visits = visitors.map(async ({ page, name, title }) => {
    await page.getByText(name, { exact: true }).click();
    await sees(page, title);
  });
  await Promise.all(visits);
});

it("tells that a screen can't be had while there is no new version, and lets the player try again", async () => {
  const { page } = await enterLobby();
  const openEvents = () => page.getByText(texts["overlays.events.title"], { exact: true }).click();
  // Fits the events script under the old name and under one with a version. No update has happened
  // here, so the app finds nothing newer to change to.
  await page.route(/\/events-[\w-]{8}\./, (route) => route.abort());
  await openEvents();
  await sees(page, texts["popups.unexpectedError.description"]);
  await page.unrouteAll();
  await press(page, texts["common.ok"]);
  // The failed attempt mustn't be remembered: the same tap, without a reload, now has to fetch the
  // script and open the screen.
  await openEvents();
  await sees(page, texts["overlays.events.empty"]);
});

it("takes money only when it can say what came of it, and once", async () => {
  const { page, player } = await enterLobby();
  await page.getByText(texts["topbar.purchase"], { exact: true }).click();
  await buttonOf(page, "€ 4.99").waitFor();
  update();
  // The form for the card is part of the new version, and so is the shop that it lies over.
  const renewal = page.waitForEvent("load");
  await press(page, "€ 4.99");
  // The first press ends in a reload with the new version. The shop is open again after it, so the
  // same offer can be pressed without going there anew.
  await renewal;
  await press(page, "€ 4.99");
  await press(page, "Pays");
  // The second update falls between the choice of the card and the payment, where a reload could
  // leave it open whether money was taken.
  update();
  await page.getByRole("button", { name: /^Pay / }).dblclick();
  await sees(page, texts["vip.purchase.successful.title"]);
  await press(page, texts["common.ok"]);
  await sees(page, texts["overlays.profile.vip.congratulations"].replace("{{vipCurrentTitle}}", "Bronze"));
  // A double click on the pay button and an update in between, and still one completed purchase.
  expect(server.world.purchases.of(player, "completed")).toHaveLength(1);
});

it("goes on to the payment with what a new customer has typed", async () => {
  const { page, player } = await enterLobby();
  player.paymentDetails = undefined;
  await page.getByText(texts["topbar.purchase"], { exact: true }).click();
  await press(page, "€ 4.99");
  await page.locator("#phoneNumberInput").fill("15112345678");
  update();
  // The number was typed into the old version. The next step is reached without typing it again,
  // so it has been carried over.
  await press(page, texts["browserPayment.proceed"]);
  await press(page, "Pays");
  await page.getByRole("button", { name: /^Pay / }).click();
  await sees(page, texts["vip.purchase.successful.title"]);
});

it("lets the reels end, and leads back into the game with what they have brought", async () => {
  bringLuck();
  const { page, player } = await enterLobby();
  const spinButton = (look: string) => page.locator(`#spin-button > [class*="spin-button_${look}_"]`);
  await cardOf(page, 2).click();
  await spinButton("glow").waitFor();
  // An inert part of the page takes no focus and no clicks. The spin has to wait until nothing
  // around the button is inert any more.
  await page.waitForFunction(() => !document.querySelector("#spin-button")?.closest("[inert]"));
  update();
  await page.keyboard.press(" ");
  await spinButton("in-rotation").waitFor();
  // The menu is opened while the reels turn, and its last button leads to the settings, whose code
  // has gone with the update.
  await page.locator("#menu-icon").click();
  await page.locator("#game-menu button").last().click();
  await sees(page, texts["overlays.preferences.language"]);
  await close(page);
  await press(page, texts["common.yes"]);
  await spinButton("glow").waitFor();
  // More than the 50,000 at the start: what the lucky spin has won is on the account, although the
  // game was entered anew.
  expect(player.user.credits).toBeGreaterThan(50_000);
});
