/** How a player reaches a new level. */
import type { Page } from "playwright-core";
import { expect, it, onTestFinished } from "vitest";
import texts from "#assets/texts/en.json";
import { experienceThresholdOf } from "#server/people/levels.ts";
import { accountOf, bringLuck, cardOf, enterGame, leaveGame, openApp, sees, server } from "./player.ts";

/** With the next spin the player is there, and the server has a bonus for it. */
async function playBeforeNewLevel(levelId = 1) {
  // Whoever reaches a level gets its bonus, also when no others come.
  const { news, bonuses } = server.world;
  // The amount comes back in the tests below, which compare the credits on the server with it to
  // the last one.
  const reward = (player: Parameters<typeof bonuses.add>[0], event: string) => {
    if (event === "level_up") bonuses.add(player, "level_up", { credits: 15_000 });
  };
  news.on("NEWS", reward);
  // The server outlives the test. A listener left behind would add a second bonus for the same
  // level in the next test. It has to be the same function that was handed to on.
  onTestFinished(() => news.off("NEWS", reward));

  const page = await openApp();
  await cardOf(page, 1).waitFor();
  const player = await accountOf(page);
  player.user.levelId = levelId;
  // One point below the threshold, so that a spin which brings any experience is enough. With
  // levelId 4 the next spin leads to level 5.
  player.levelXp = experienceThresholdOf(levelId) - 1;
  // The reload comes after the change, so the page starts with the new level and points instead of
  // those it had read before.
  await page.reload();
  await enterGame(page, 12);
  await spinButton(page, "glow").waitFor();
  return { page, player };
}

/**
 * The underscore after the look closes the name, so a look that merely begins the same way doesn't
 * match.
 */
const spinButton = (page: Page, look: string) =>
  page.locator(`#spin-button > [class*="spin-button_${look}_"]`);

it("celebrates a new level once the reels stand still, pays for it once, and shows it everywhere", async () => {
  bringLuck();
  const { page, player } = await playBeforeNewLevel();
  const level = page.locator("[class*=level-star-xp-bar] [class*=level-number]").first();
  const celebration = page.getByText(texts["overlays.levelUp.description"]);

  await page.keyboard.press(" ");
  await spinButton(page, "in-rotation").waitFor();
  // The server counts the new level while the reels still turn. The page must keep it to itself:
  // once they stand, the star still says 1 and no celebration is there.
  await expect.poll(() => player.user.levelId).toBe(2);
  await spinButton(page, "collect").waitFor();
  expect([await celebration.count(), await level.innerText()]).toEqual([0, "1"]);

  // The spin has won something, and this second press collects it. The celebration follows then,
  // with the star still at 1 until the bonus is claimed.
  await page.keyboard.press(" ");
  await celebration.waitFor();
  expect(await level.innerText()).toBe("1");
  const creditsBefore = player.user.credits;
  // Two clicks, one payment: the credits may grow by 15,000 and not by 30,000, and the second
  // click mustn't bring up the message about a claimed bonus.
  await page.getByRole("button", { name: texts["common.claim"] }).dblclick();
  await celebration.waitFor({ state: "detached" });
  expect(player.user.credits).toBe(creditsBefore + 15_000);
  expect(await page.getByText(texts["popups.bonusAlreadyClaimed.description"]).count()).toBe(0);
  expect(await level.innerText()).toBe("2");

  await leaveGame(page);
  await cardOf(page, 12).waitFor();
  await expect.poll(() => level.innerText()).toBe("2");
});

it("brings the credits of a new level to a player who has spent the last ones, and had the menu open then", async () => {
  const { page, player } = await playBeforeNewLevel();
  player.user.credits = 50;
  // The page isn't loaded again here, so it has to be told of the 50 credits that the record now
  // holds.
  server.control.push("credits", { credits: 50 });
  await page.keyboard.press(" ");
  await spinButton(page, "in-rotation").waitFor();
  await page.locator("#menu-icon").click();
  // Attached is enough, because the open menu may cover or hide the button.
  await spinButton(page, "inactive").waitFor({ state: "attached" });
  const collect = page.getByRole("button", { name: texts["common.claim"] });
  expect(await collect.count()).toBe(0);
  await page.locator("#menu-icon").click();
  await collect.click();
  await spinButton(page, "glow").waitFor();
  // The spin has used up the 50 and won nothing: 50 - 50 + 15,000.
  expect(player.user.credits).toBe(15_000);
});

it("shows what a level has opened, and not the way there, to whoever taps again for a bonus that comes late", async () => {
  const { page } = await playBeforeNewLevel(4);
  await page.keyboard.press(" ");
  server.control.disturb("/claim", { delayMs: 600, times: 1 });
  const collect = page.getByRole("button", { name: texts["common.claim"] });
  // A trial click waits until the button is visible, stands still and can be hit, but doesn't
  // press it. The box measured next is then the final one.
  await collect.click({ trial: true });
  const { x = 0, y = 0, width = 0 } = (await collect.boundingBox()) ?? {};
  // The way there comes under the finger.
  const tap = () => page.mouse.click(x + width / 2, y + 4);
  await tap();
  await page.getByRole("button", { name: texts["common.letsgo"] }).waitFor();
  await tap();
  // Longer than the 600 ms by which the claim is held back, so its answer is in. The second tap
  // must not have led away from what the level has opened; the third one, after it, does.
  await page.waitForTimeout(1500);
  await sees(page, texts["highrollerRooms.unlocked.header"]);
  await tap();
  await page.locator("#slot").waitFor({ state: "detached" });
});
