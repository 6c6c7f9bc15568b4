/** What players find in the arcade rooms. */
import { expect, it } from "vitest";
import texts from "#assets/texts/en.json";
import { accountOf, bringLuck, cardOf, leaveGame, openApp, sees, server, slideInFront } from "./player.ts";

it("leads from the lobby into the game, to the submitted points, and to the reward when the room is ranked", async () => {
  bringLuck();
  server.control.openArcadeRoom(2, {}, 1000);
  const page = await openApp();
  await cardOf(page, 2).waitFor();
  const account = await accountOf(page);
  await slideInFront(page).getByText(texts["skyscraper.ArcadeRoom.running.btn"], { exact: true }).click();
  await sees(page, texts["overlays.ArcadeRoom.nopoints.body"]);
  await page.locator("[class*=arcade-room-game] [role=button]").first().click();

  // The game runs in a frame of its own, so what it shows has to be looked up through that frame.
  // The live points lie outside, on the page around it.
  const game = page.frameLocator("#slot");
  await game.locator(".reels").waitFor();
  const livePoints = page.locator("[class*=live-points]");
  // Each call presses the space bar and reads the points once. An empty display counts as 0, so
  // the polling goes on, with half a second between tries, until a spin has brought points.
  const spinOn = async () => {
    await page.keyboard.press(" ");
    return Number(await livePoints.innerText());
  };
  await expect.poll(spinOn, { interval: 500 }).toBeGreaterThan(0);
  await leaveGame(page);

  await page.getByRole("button", { name: texts["overlays.gameoutro.ArcadeRoom.submit.btn"] }).click();
  // The number is copied before the points are submitted. `account.user` is the live record, so
  // reading it again afterwards shows what the submission has cost.
  const { tickets } = account.user;
  await page.getByRole("button", { name: texts["overlays.ArcadeRoom.tutorial.ruleTwo.header"] }).click();
  await page.getByRole("button", { name: texts["popups.ArcadeRoom.submit.btn"] }).click();
  await sees(page, texts["overlays.ArcadeRoom.scoresubmitted.body"]);
  expect(account.user.tickets).toBeLessThan(tickets);

  // The room closes, is ranked and pays while the player looks on. The app hears of its new end when the line is back.
  server.control.closeArcadeRoomsIn(3);
  server.control.closeSockets();
  await sees(page, texts["overlays.ArcadeRoom.processing.footer"]);
  await sees(page, texts["popups.ArcadeRoom.bonus.title"]);
  // The bonus and the balance are both noted before the claim, because claiming changes them. With
  // 50,000 coins and a bonus of 3,000, for example, the poll waits for 53,000.
  const [bonus] = account.bonuses.waiting;
  const { credits } = account.user;
  await page.getByRole("button", { name: texts["common.claim"] }).last().click();
  await expect.poll(() => account.user.credits).toBe(credits + (bonus?.credits ?? 0));
  await sees(page, texts["overlays.ArcadeRoom.leaderboard.player"]);
});
