/*
 * Checks what players read when the app can't start, and that it gets going afterwards. Failures
 * come from two sides: `server.control.disturb` lets the server refuse or drop requests until
 * `calm` is called or the given `times` are used up, while `page.route` and `setOffline` interfere
 * within the browser. Either has to be in place before the app asks, so several tests open
 * `about:blank` first, prepare the page, and go to the server's address only then. The starting
 * balance of 50,000 is the sign that the lobby is up. Where the app waits before it tries again, a
 * faked clock shortens the waiting.
 */
import type { Route } from "playwright-core";
import { expect, it } from "vitest";
import german from "#assets/texts/de.json";
import texts from "#assets/texts/en.json";
import type { ServerErrorType } from "#core/api/server-errors.ts";
import { acceptTerms, accountOf, cardOf, openApp, sees, server } from "./player.ts";

/**
 * Without a type the app has only the status to go by, as with a server that fails without saying
 * why.
 */
const refusal = (status: number, type?: ServerErrorType) => ({ refusal: { status, info: { type } } });

// Each row names the part of the address to disturb and the words that must appear. `as const`
// keeps the rows' exact shapes, so that the test can ask with `in` whether a row has a button or
// terms; a row without a button uses the one for trying again.
it.each([
  { name: "is down", requests: "v2/", how: { cut: true }, says: "Our server needs a short breather." },
  { name: "answers 500", requests: "v2/", how: refusal(500), says: "Our server needs a short breather." },
  {
    name: "is in maintenance",
    requests: "v2/",
    how: refusal(503, "maintenance"),
    says: "We’re polishing the reels for you.",
  },
  {
    name: "has no list of games",
    requests: "v2/game_lists",
    how: refusal(500),
    says: "Our server needs a short breather.",
  },
  {
    name: "is overloaded",
    requests: "v2/logins",
    how: refusal(503, "overload"),
    says: texts["overloadError.title"],
    button: texts["overloadError.reload"],
  },
  {
    name: "says something unheard of",
    requests: "v2/level",
    how: refusal(418),
    says: texts["popups.unexpectedError.description"],
  },
  {
    name: "wants a login",
    requests: "v2/logins/device",
    how: { ...refusal(401, "unauthorized"), times: 1 },
    says: texts["pages.login.welcome"],
    button: texts["common.playNow"],
    hasTerms: true,
  },
] as const)("tells when the server $name, and goes on", async ({ requests, how, says, ...way }) => {
  server.control.disturb(requests, how);
  const page = await openApp();
  await page.getByText(says).waitFor();
  // The server has to be well again before the button is pressed, or the next attempt would run
  // into the same failure.
  server.control.calm();
  await page.getByRole("button", { name: "button" in way ? way.button : texts["warning.retry"] }).click();
  if ("hasTerms" in way) await acceptTerms(page);
  await sees(page, "50,000");
});

it("doesn't trouble the player with one lost answer", async () => {
  server.control.disturb("v2/game_lists", { cut: true, times: 1 });
  const page = await openApp();
  // Waits for whichever comes first, the error or the lobby. Waiting for the card alone would also
  // pass if the error had been shown for a moment.
  const end = page.getByText(texts["error.title"]).or(cardOf(page, 1));
  await end.waitFor();
  expect(await end.textContent()).not.toBe(texts["error.title"]);
});

it("gives the player all the time for the terms, and has the lobby ready behind them", async () => {
  const page = await openApp();
  await sees(page, "50,000");
  // With the consents gone from the server's record, the next start has to ask for the terms
  // again.
  (await accountOf(page)).consents = [];
  await page.clock.install();
  await page.reload();
  await sees(page, texts["termsAndConditions.headline"]);
  await page.clock.runFor(60_000);
  // Nothing more is asked for then.
  server.control.disturb("GET v2/", { cut: true });
  // Reading requests are cut off by now, while those that send something, such as the consent,
  // still pass. The lobby can appear only if its data came while the terms were open.
  await acceptTerms(page);
  await sees(page, "50,000");
});

it("goes on by itself when the server is up again, and doesn't besiege it before", async () => {
  server.control.disturb("v2/", { cut: true });
  const page = await openApp({}, "about:blank");
  let attempts = 0;
  page.on("request", (request) => {
    if (request.url().endsWith("/v2/settings")) attempts += 1;
  });
  await page.clock.install();
  await page.goto(server.address);
  await sees(page, texts["error.title"]);
  // Runs twenty minutes of the page's timers. Between 4 and 11 attempts are allowed in them: the
  // app must keep trying, but one attempt a minute would already be too many.
  for (let minute = 0; minute < 20; minute++) await page.clock.runFor(60_000);
  expect(attempts).toBeGreaterThan(3);
  expect(attempts).toBeLessThan(12);

  server.control.calm();
  const credits = page.getByText("50,000");
  // The next attempt may be some minutes off, so time is moved on minute by minute until the
  // balance shows.
  while (!(await credits.isVisible())) await page.clock.runFor(60_000);
});

/**
 * Some networks answer every request with a page of their own. The request then succeeds, but
 * brings HTML where a script was expected.
 */
const logInPage = { contentType: "text/html", body: "<h1>Welcome to our hotel</h1>" };

// In the first two rows the app must find German words though its start script or its German texts
// are missing. In the last the texts have come, so the message is taken from them.
it.each([
  { missing: "the very first script", files: "**/app-*.js", says: "Unser Server muss kurz durchschnaufen." },
  { missing: "the texts", files: "**/de-*.js", says: "Unser Server muss kurz durchschnaufen." },
  { missing: "the lobby", files: "**/lobby-*.js", says: german["popups.unexpectedError.description"] },
])("tells in the player's language that $missing doesn't come, and goes on by itself", async (failure) => {
  const page = await openApp({ locale: "de-DE" }, "about:blank");
  await page.clock.install();
  await page.route(failure.files, (route) => route.fulfill(logInPage));
  await page.goto(server.address);
  await page.getByText(failure.says).waitFor();
  // The real file is let through before the clock jumps, so the attempt that falls due within
  // these eight seconds finds it. The balance is then written the German way, with a point.
  await page.unroute(failure.files);
  await page.clock.fastForward(8000);
  await sees(page, "50.000");
});

it("keeps its words when the player wants to begin again without a network, and does so when there is one", async () => {
  const page = await openApp({}, "about:blank");
  await page.route("**/lobby-*.js", (route) => route.fulfill(logInPage));
  await page.goto(server.address);
  await sees(page, texts["popups.unexpectedError.description"]);
  // Loading the page again without a network would lose it to the browser's own error page. The
  // app has to stay and say that it is offline.
  await page.context().setOffline(true);
  await page.getByRole("button", { name: texts["warning.retry"] }).click();
  await page.getByText("You’re offline.").waitFor();
  // Lifted while still offline, so that the first attempt after the network's return already gets
  // the real script.
  await page.unroute("**/lobby-*.js");
  await page.context().setOffline(false);
  await sees(page, "50,000");
});

it("goes on by itself when the device is online again", async () => {
  const page = await openApp({}, "about:blank");
  const loseNetwork = async (route: Route) => {
    // The pages that tell of failures load beside the first requests.
    await page.waitForTimeout(3000);
    // The network goes first and the held request fails after it, so the app finds the device
    // offline when it looks for the cause. The route applies once, and the next request for the
    // settings passes.
    await page.context().setOffline(true);
    await route.abort("internetdisconnected");
  };
  await page.route("**/v2/settings", loseNetwork, { times: 1 });
  await page.goto(server.address);
  await sees(page, texts["popups.offline.title"]);
  await page.context().setOffline(false);
  await sees(page, "50,000");
});

it("tells a blocked player why and until when, and lets them in when they come back after it", async () => {
  const info = {
    type: "user_blocked",
    reason: "Too lucky",
    supportId: "Q7",
    blockedUntil: "2199-05-04",
  } as const;
  server.control.disturb("v2/logins", { refusal: { status: 403, info } });
  const page = await openApp();
  await sees(page, "Too lucky");
  await sees(page, "Q7");
  // Only the year is looked for, which leaves the way of writing the date open. It must stand in
  // exactly one place.
  expect(await page.getByText(/2199/).count()).toBe(1);

  server.control.calm();
  // The page was never really hidden, so the event of coming back is sent by hand. It must be
  // enough for a new attempt, without a button.
  await page.evaluate(() => document.dispatchEvent(new Event("visibilitychange")));
  await sees(page, "50,000");
});
