/** How a player reaches a new level. */
import { expect, it, onTestFinished } from "vitest";
import texts from "#assets/texts/en.json";
import { accountOf, bringLuck, cardOf, enterGame, leaveGame, openApp, server } from "./player.ts";

it("celebrates a new level once the reels stand still, pays for it once, and shows it everywhere", async () => {
  bringLuck();
  // Whoever reaches a level gets its bonus, also when no others come.
  const { news, bonuses } = server.world;
  const reward = (player: Parameters<typeof bonuses.add>[0], event: string) => {
    if (event === "level_up") bonuses.add(player, "level_up", { credits: 15_000 });
  };
  news.on("NEWS", reward);
  onTestFinished(() => news.off("NEWS", reward));

  const page = await openApp();
  await cardOf(page, 1).waitFor();
  const player = await accountOf(page);
  player.levelXp = 99;
  await page.reload();
  await enterGame(page, 12);
  const level = page.locator("[class*=level-star-xp-bar] [class*=level-number]").first();
  const celebration = page.getByText(texts["overlays.levelUp.description"]);
  const spinButton = (look: string) => page.locator(`#spin-button > [class*="spin-button_${look}_"]`);

  await spinButton("glow").waitFor();
  await page.keyboard.press(" ");
  await spinButton("in-rotation").waitFor();
  await expect.poll(() => player.user.levelId).toBe(2);
  await spinButton("collect").waitFor();
  expect([await celebration.count(), await level.innerText()]).toEqual([0, "1"]);

  await page.keyboard.press(" ");
  await celebration.waitFor();
  expect(await level.innerText()).toBe("1");
  const creditsBefore = player.user.credits;
  await page.getByRole("button", { name: texts["common.claim"] }).dblclick();
  await celebration.waitFor({ state: "detached" });
  expect(player.user.credits).toBe(creditsBefore + 15_000);
  expect(await page.getByText(texts["popups.bonusAlreadyClaimed.description"]).count()).toBe(0);
  expect(await level.innerText()).toBe("2");

  await leaveGame(page);
  await cardOf(page, 12).waitFor();
  await expect.poll(() => level.innerText()).toBe("2");
});
