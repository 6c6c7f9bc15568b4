/*
 * Puts a running app through pauses, broken lines, refused starts and a second session, and checks
 * that it still hears from the server afterwards. The proof is mostly the same: hearsOfCredits
 * pushes an amount over the open line until the page shows it. Within a test the amount has to be
 * a new one each time, since a text that is already there would prove nothing. The troubles are
 * set on the shared server with disturb and closeSockets, and calm ends a disturbance that would
 * otherwise go on.
 */
import type { Page } from "playwright-core";
import { expect, it, vi } from "vitest";
import texts from "#assets/texts/en.json";
import type { Disturbance } from "#server/control.ts";
import { accountOf, openApp, sees, server, setHidden } from "./player.ts";

/** Opens the app and waits until the server can reach it. */
async function play(...options: Parameters<typeof openApp>) {
  // Waits for the 50,000 credits of a fresh account, so it doesn't suit an account whose credits
  // have been changed on the server.
  const page = await openApp(...options);
  await sees(page, "50,000");
  return { page, account: await accountOf(page) };
}

/** Tells the player of new credits until the page shows them: the line may still be on its way back. */
async function hearsOfCredits(page: Page, credits: number, text: string) {
  const account = await accountOf(page);
  // A push while the line is down is lost, so it is repeated every 50 ms until one arrives.
  const timer = setInterval(() => server.control.push("credits", { credits }, account), 50);
  // The timer is stopped also when the text never comes. Otherwise it would keep pushing during
  // the tests that follow.
  await sees(page, text).finally(() => clearInterval(timer));
}

it("is up to date after a long pause", async () => {
  const { page, account } = await play();
  await page.clock.install();
  await setHidden(page, true);
  // Changed on the server without a push. The page can show 60,000 only if it asks for the credits
  // itself when it is seen again.
  account.user.credits = 60_000;
  await page.clock.fastForward(20_000);
  await setHidden(page, false);
  await sees(page, "60,000");
  await hearsOfCredits(page, 61_000, "61,000");
});

it("hears of new credits after a short pause, a lost line and a time without a network", async () => {
  const { page } = await play();
  await setHidden(page, true);
  await setHidden(page, false);
  await hearsOfCredits(page, 51_000, "51,000");

  server.control.closeSockets();
  await hearsOfCredits(page, 52_000, "52,000");

  await page.context().setOffline(true);
  // The line is cut while the network is off, so the page can't get a new one before it is back
  // online.
  server.control.closeSockets();
  await page.context().setOffline(false);
  await hearsOfCredits(page, 53_000, "53,000");
});

it("shows the way out of a screen whose picture got lost on the way", async () => {
  const page = await openApp();
  await page.route(/btn-small-close/, (route) => route.abort());
  // The wait is set up before the click, because the request may fail before the click has
  // returned.
  const loss = page.waitForEvent("requestfailed", (request) => request.url().includes("btn-small-close"));
  await page.getByText(texts["topbar.purchase"], { exact: true }).click();
  await loss;
  await page.getByText(/€\s99\.99/).waitFor();
  const close = page.locator("[class*=close-shop-coinpacks] button");
  // Taken without the picture. After the route is lifted nothing is clicked, so a different image
  // later means that the app has fetched the picture again by itself. Animations are off, as they
  // could make a difference of their own.
  const without = await close.screenshot({ animations: "disabled" });
  await page.unroute(/btn-small-close/);
  await expect
    .poll(async () => without.equals(await close.screenshot({ animations: "disabled" })))
    .toBe(false);
});

it("knocks ever more seldom while the realtime service is down", async () => {
  const { page } = await play();
  const attempts: number[] = [];
  page.on("websocket", () => attempts.push(Date.now()));
  server.control.disturb("realtime", { cut: true });
  server.control.closeSockets();
  // At once, then after 10, 50, 100, 150 and 200 ms.
  await vi.waitFor(() => expect(attempts.length).toBeGreaterThan(5), 5000);
  // The five pauses between the first and the sixth attempt add up to 10 + 50 + 100 + 150 + 200 =
  // 510 ms. The limit of 500 leaves a little room for measuring.
  expect(Number(attempts[5]) - Number(attempts[0])).toBeGreaterThanOrEqual(500);
  server.control.calm();
  await hearsOfCredits(page, 54_000, "54,000");
});

/** Opens the app, which waits for an answer when the server speaks to it on its open line. */
async function openWhileStarting(requests: string, message: string, answer: Disturbance = {}) {
  // The delay holds the start open long enough for the push below to fall into it. The answer is
  // spread last, so a caller can replace the delay.
  server.control.disturb(requests, { delayMs: 1500, ...answer });
  // Starts on an empty page, so that the wait for the socket is in place before the app opens one.
  const page = await openApp({}, "about:blank");
  const line = page.waitForEvent("websocket").then((socket) => socket.waitForEvent("framereceived"));
  await page.goto(server.address);
  // A first frame from the server shows that the line is up. A message pushed earlier might reach
  // nobody.
  await line;
  server.control.push("server_error", { message });
  return page;
}

it("hears of new credits when a maintenance has broken the first start off", async () => {
  const refusal = { status: 503, info: { type: "maintenance" } } as const;
  const page = await openWhileStarting("v2/level", "maintenance", { refusal });
  await page.getByText("We’re polishing the reels for you.").waitFor();
  // Before the retry, or the new start would be refused as well.
  server.control.calm();
  await page.getByRole("button", { name: texts["warning.retry"] }).click();
  await hearsOfCredits(page, 51_000, "51,000");
  // The message pushed during the broken start must not come up as a popup after the successful
  // one.
  expect(await page.getByText(texts["popups.maintenanceError.description"]).count()).toBe(0);
});

it("starts whatever goes wrong beside it, and then tells that the game was opened elsewhere", async () => {
  const page = await openWhileStarting("v2/level", "multiple_sessions");
  // The void keeps evaluate from waiting for the promise, so the rejection stays unhandled in the
  // page instead of failing the test here.
  await page.evaluate(() => void Promise.reject(new Error("that nobody waits for")));
  await sees(page, texts["loading.description"]);
  await sees(page, "50,000");
  await page.getByRole("button", { name: texts["popups.multipleSessionsError.button"] }).click();
  await hearsOfCredits(page, 51_000, "51,000");
});

it("leaves the game to the player's newest session, until the player wants it back", async () => {
  const older = await play();
  await hearsOfCredits(older.page, 51_000, "51,000");
  // With the same stored state the second page is the same player. The 51,000 were only pushed,
  // not written to the account, so play still finds its 50,000.
  const newer = await play({ storageState: await older.page.context().storageState() });
  expect(newer.account).toBe(older.account);
  const playHere = { name: texts["popups.multipleSessionsError.button"] };
  await hearsOfCredits(newer.page, 55_000, "55,000");
  // Pushes go to the account and not to a page. The older page has lost its session and mustn't
  // show them.
  expect(await older.page.getByText("55,000").count()).toBe(0);

  await older.page.getByRole("button", playHere).click();
  await newer.page.getByRole("button", playHere).waitFor();
  await hearsOfCredits(older.page, 56_000, "56,000");
});
