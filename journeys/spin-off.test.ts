/** Games compete for spins, and players who have helped them get something for it. */
import { expect, it } from "vitest";
import texts from "#assets/texts/en.json";
import { accountOf, cardOf, declineTour, leaveGame, openApp, sees, server, slideInFront } from "./player.ts";

it("leads from the lobby into a game of the contest, on to its result, and pays who has taken part", async () => {
  const page = await openApp();
  await cardOf(page, 1).waitFor();
  const player = await accountOf(page);
  // Started after the lobby stands, so the reload is what brings the contest to the player.
  server.control.startSpinOff({ running: 45, counting: 1, decided: 3600 });
  await page.reload();

  // The logo tells this slide from others with the same decoration. The locator is used again
  // after the contest, when the same slide leads to the results.
  const slide = slideInFront(page).locator(
    "[class*=image-with-decoration_slide]:has([class*=spin-off-logo])",
  );
  await slide.click();
  await sees(page, texts["overlays.spinOff.ongoing.headline"]);
  await page.locator("[class*=bar-bin] [role=button]").first().click();
  const reels = page.frameLocator("#slot").locator(".reels");
  await reels.waitFor();
  // Held from the running contest, so that the poll goes on watching the same one.
  const participants = server.world.spinOffs.current()?.participants;
  // Keys that come before the game is ready are lost, so space is pressed in each round until the
  // player is counted as taking part.
  const spinOn = async () => {
    await page.keyboard.press(" ");
    return participants?.size;
  };
  await expect.poll(spinOn, { interval: 500 }).toBe(1);
  // The message comes only when the contest is over, which takes far longer than other waits.
  await page.getByText(texts["game.notification.spinOff"].trim()).waitFor({ timeout: 60_000 });
  // What players get comes as soon as the reels stand still.
  const collect = page.getByRole("button", { name: texts["common.claim"] });
  await collect.waitFor();
  // Taken before the claim, like the balance. If no bonus waits, the comparison below is made with
  // NaN, which is false for any balance, so a missing bonus fails the test.
  const [bonus] = player.bonuses.waiting;
  const balance = player.user.credits;
  await collect.click();
  // What the game has won last may come a moment later.
  await expect.poll(() => player.user.credits).toBeGreaterThanOrEqual(balance + (bonus?.credits ?? NaN));
  // One more window follows the claim, and it has to be closed before the game can be left.
  await page.getByRole("button", { name: texts["popup.welcomeBonus.claim"] }).click();
  await leaveGame(page);
  await declineTour(page);
  await slide.click();
  await sees(page, texts["overlays.spinOff.results.heading"]);
  await sees(page, texts["skyscraper.slotbattle.winner"]);
});
