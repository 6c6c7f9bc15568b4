/** What vouchers bring: bonuses at the end of a story, which wait until the player has them. */
import { expect, it } from "vitest";
import { accountOf, close, openApp, sees, server, strip } from "./player.ts";

it("leads a player through a story to its bonus, also when the line is lost and the app starts anew", async () => {
  const page = await openApp();
  await strip(page).waitFor();
  const player = await accountOf(page);
  server.control.giveVoucher("BonusRecipe", 2, player);
  await page.reload();

  const story = page.locator("[class*=story-container]");
  const press = (label: string) => page.getByRole("button", { name: label, exact: true }).click();
  // Each page has its own button. A tap that is quicker than an eye would still meet the last one.
  const turnPage = async () => {
    const next = await page.getByRole("button", { name: "Next", exact: true }).elementHandle();
    await next?.click();
    await next?.waitForElementState("hidden");
  };
  const turnPages = async () => {
    await turnPage();
    await turnPage();
  };
  await turnPages();
  server.control.disturb("/claim", { cut: true });
  await press("Collect");
  await press("OK");
  await close(page);

  server.control.calm();
  await page.reload();
  await turnPages();
  await page.getByRole("button", { name: "Collect", exact: true }).dblclick();
  await sees(page, "80,000");
  await story.waitFor({ state: "detached" });

  await page.reload();
  await strip(page).waitFor();
  await sees(page, "80,000");
  expect(await story.count()).toBe(0);
  expect(player.bonuses.waiting).toEqual([]);
});
