/** What becomes of a game when something comes between. */
import type { Page } from "playwright-core";
import { expect, it } from "vitest";
import texts from "#assets/texts/en.json";
import { accountOf, cardOf, openApp, sees, server } from "./player.ts";

/**
 * The name must match exactly, because by default a short label is also found inside any longer
 * one that contains it. The type limits the keys to the three answers these tests give.
 */
const press = (page: Page, text: "common.yes" | "common.no" | "common.toLobby") =>
  page.getByRole("button", { name: texts[text], exact: true }).click();

/** The spin button glows while the game waits for a spin. It takes no keys until the intro has lifted. */
const waitForReels = (page: Page) =>
  page.waitForFunction(() => {
    const glow = document.querySelector("#spin-button > [class*=spin-button_glow_]");
    // An inert ancestor at any height counts, since closest climbs up from the glow itself. While
    // there is no glow yet, the result is null and the wait goes on.
    return glow && !glow.closest("[inert]");
  });

/**
 * Asks the server's world anew at each call, and gives undefined when the account has no session.
 */
const sessionOf = async (page: Page) => server.world.gameSessions.of(await accountOf(page));

/** The page is gone in the middle of the game. */
async function breakOff(page: Page, gameId: number) {
  await cardOf(page, gameId).click();
  await waitForReels(page);
  await page.keyboard.press(" ");
  // The reload must not overtake the spin. Only when the server counts the session as begun is
  // there a game to be broken off.
  await expect.poll(async () => (await sessionOf(page))?.hasBegun).toBe(true);
  await page.reload();
}

it("offers a game again that a reload has broken off, once", async () => {
  const page = await openApp();
  await breakOff(page, 2);
  await sees(page, texts["popups.resumeGameSession.description"]);
  await press(page, "common.yes");
  await waitForReels(page);

  await page.keyboard.press(" ");
  await page.reload();
  await sees(page, texts["popups.resumeGameSession.description"]);
  await press(page, "common.no");
  await page.reload();
  // Counting does not wait. Asked right after the reload, it would find no popup simply because
  // nothing is drawn yet, so the lobby has to stand first.
  await cardOf(page, 2).waitFor();
  expect(await sessionOf(page)).toBeUndefined();
  expect(await page.getByText(texts["popups.resumeGameSession.description"]).count()).toBe(0);
});

it("lets the player take over the game that is open on another device, or keep it there", async () => {
  const page = await openApp();
  await breakOff(page, 2);
  const session = await sessionOf(page);
  // Changes the server's own session, so that it seems to belong to another device from now on.
  if (session) session.deviceIdentifier = "tablet";
  // In the test before, this answer ended the session. Here it has to survive, as the next tap on
  // a card must run into it.
  await press(page, "common.no");

  await cardOf(page, 4).click();
  await sees(page, texts["popups.error.gameSessionAlreadyExists.headline"]);
  await press(page, "common.no");
  // The first refusal leaves everything as it was, so the same tap brings the same question again.
  // Only then does the player agree.
  await cardOf(page, 4).click();
  await sees(page, texts["popups.error.gameSessionAlreadyExists.headline"]);
  await press(page, "common.yes");
  await waitForReels(page);
  // The tap was on game 4, but what the player takes over is the open session, and that one is of
  // game 2.
  expect((await sessionOf(page))?.game.id).toBe(2);
});

it("leads back to the lobby when there is no way into the game", async () => {
  const page = await openApp();
  await cardOf(page, 2).waitFor();
  // The line is cut only when the lobby stands, so that its own start is not disturbed. It is calm
  // again before the second tap, which has to get through.
  server.control.disturb("sessions", { cut: true });
  await cardOf(page, 2).click();
  await sees(page, texts["popups.loadGameError.header"]);
  await press(page, "common.toLobby");
  server.control.calm();
  await cardOf(page, 2).click();
  await waitForReels(page);
});

it("leads into the game though its page got lost on the way", async () => {
  const page = await openApp();
  // Only the first request for the script is aborted. A second attempt gets through, and the
  // player should notice nothing. The route has to be set before the tap that asks for the page.
  await page.route(/in-game-page.*\.js$/, (route) => route.abort(), { times: 1 });
  await cardOf(page, 2).click();
  await waitForReels(page);
});
