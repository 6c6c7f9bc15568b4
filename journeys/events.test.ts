/** What players find among the events. */
import { expect, it } from "vitest";
import texts from "#assets/texts/en.json";
import { accountOf, bringLuck, cardOf, openApp, sees, server } from "./player.ts";

it("leads from the events to the game in which a bonus is hidden, and pays it when it is found", async () => {
  bringLuck();
  const page = await openApp();
  await cardOf(page, 1).waitFor();
  const account = await accountOf(page);
  // The bonus is hidden for this account alone, after the lobby has loaded; the reload lets the
  // page learn of it.
  server.control.hideMystery(2, 3000, account);
  await page.reload();

  await page.getByRole("button", { name: texts["overlays.events.title"] }).click();
  const find = page.getByText(texts["common.findNow"], { exact: true });
  await find.click();
  await sees(page, texts["popups.highlightGame.mysteryBonus.description"]);
  // The popup has a button with the same words as the list behind it. The last one in the document
  // is the popup's.
  await find.last().click();
  await page.frameLocator("#slot").locator(".reels").waitFor();

  // The game's own button may say the same.
  const collect = page.locator("[class*=mystery-bonus]").getByRole("button", { name: texts["common.claim"] });
  // `isVisible` answers at once instead of waiting, so every try is one key press and one look.
  // The polling stops at the first sight of the button.
  const spinOn = async () => {
    await page.keyboard.press(" ");
    return collect.isVisible();
  };
  await expect.poll(spinOn, { interval: 500 }).toBe(true);
  // Noted before the claim, since a collected bonus no longer waits. The balance must grow by
  // exactly its credits.
  const [bonus] = account.bonuses.waiting;
  const before = account.user.credits;
  await collect.click();
  await collect.waitFor({ state: "detached" });
  expect(bonus?.type).toBe("mystery");
  await expect.poll(() => account.user.credits).toBe(before + (bonus?.credits ?? 0));
});
