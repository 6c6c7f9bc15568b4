/*
 * Runs the API client against a game server that is started once for all tests here, and checks
 * what requests give back, what the cache spares them and how they fail. Many tests first tell the
 * server through `server.control` what to do wrong on a path, then send a request and look at its
 * result or at the calls that a spy on `fetch` has counted. The client's module state, such as the
 * player's token, isn't reset between tests, so their order matters: the log-in test expects a
 * refusal before it sets the token.
 */
import { setTimeout as wait } from "node:timers/promises";
import { afterAll, afterEach, beforeAll, describe, expect, it, vi } from "vitest";
import { startGameServer } from "#server/listen.ts";
import { ApiClient } from "./api-client.ts";
import { askEarly } from "./early-answers.ts";
import { ApiError, abandonRequests, insistOnAnswers, isServerOut, path } from "./request.ts";

let server: Awaited<ReturnType<typeof startGameServer>>;

beforeAll(async () => {
  server = await startGameServer();
  vi.stubEnv("VITE_SERVER_ADDRESS", server.address);
});
// A disturbance without `times` goes on until `calm`, and the spies on `fetch` and
// `AbortSignal.timeout` would reach into the next test.
afterEach(() => {
  server.control.calm();
  vi.restoreAllMocks();
});
afterAll(() => server.stop());

const search = (searchTerm: string) => ApiClient.searchGames({ searchTerm, gameListId: 1, page: 1 });

/**
 * Turns a rejection into a value. Both handlers belong to one `then`, so what `unreachable` throws
 * for an unexpected success isn't caught by the second one and fails the test.
 */
const failureOf = (request: Promise<unknown>): Promise<ApiError> =>
  request.then(
    () => expect.unreachable("the request should fail"),
    (error) => error,
  );

it("takes the answer that the page has asked for before the app came, once, and asks itself where none has come", async () => {
  server.control.disturb("v2/settings", { cut: true, times: 1 });
  askEarly("v2/locales", "v2/settings");
  // The spy comes after `askEarly`, so it counts the app's own requests alone.
  const fetched = vi.spyOn(globalThis, "fetch");
  const { locales } = await ApiClient.fetchLocales();
  expect([locales.includes("en"), fetched.mock.calls.length]).toEqual([true, 0]);
  // The early locales are used up by now and the early settings were cut off, so each needs a
  // request of its own. The cut was for one time only, so the settings get through.
  await Promise.all([ApiClient.fetchLocales(), ApiClient.fetchSettings()]);
  expect(fetched).toHaveBeenCalledTimes(2);
});

it("keeps an early answer for an app that is long on its way, and gives up one that doesn't come", async () => {
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  server.control.disturb("v2/settings", { delayMs: 600_000, times: 1 });
  askEarly("v2/locales", "v2/settings");
  await globalThis.earlyAnswers?.get("v2/locales")?.response;
  vi.advanceTimersByTime(60_000);
  const fetched = vi.spyOn(globalThis, "fetch");
  // The delay was used up by the early question, so the settings are answered at once when they
  // are asked for again. The locales had arrived before the minute passed and need no request.
  await Promise.all([ApiClient.fetchLocales(), ApiClient.fetchSettings()]);
  expect(fetched.mock.calls.map(([address]) => address)).toEqual([`${server.address}/v2/settings`]);
  vi.useRealTimers();
});

it("logs a device in and speaks for its player from then on", async () => {
  const properties = { model: "Q1", osVersion: "14", appVersion: "1.0.0", supportsWebgl: true };
  const login = { deviceIdentifier: "phone", platform: "browser", properties, locale: "el" } as const;
  expect(await failureOf(ApiClient.fetchLevel())).toMatchObject({
    status: 401,
    serverInfo: { type: "unauthorized" },
  });

  const { authenticationToken, user } = await ApiClient.loginWithDeviceIdentifier(login);
  // Stays in a variable of request.ts, from which each later request takes its Authorization
  // header, also in the tests below.
  ApiClient.setAuthenticationToken(authenticationToken);
  expect(await ApiClient.fetchLevel()).toMatchObject({
    level: { index: 1, highrollerLevel1MaxBet: 5000 },
    experience: { levelXp: 0 },
  });
  expect((await ApiClient.loginWithDeviceIdentifier(login)).user).toEqual(user);
});

it.each([["../users/7"], [".."], ["a?b=c#d"], ["%2e%2e"]])(
  "keeps the value %s within its segment",
  async (value) => {
    // The URL parser resolves dot segments, even escaped ones, so it shows where a request would
    // really go. `..` becomes `%252E%252E` and stays a plain segment, where `%2E%2E` would climb
    // to /v2/members.
    const { pathname, search, hash } = new URL(path`v2/teams/${value}/members`, "https://games.example");
    expect(pathname).toMatch(/^\/v2\/teams\/[^/]+\/members$/);
    expect(search + hash).toBe("");
  },
);

it("sets the clock by the head of an answer, however long the body takes", async () => {
  const now = Date.now() + 86_400_000;
  const body = new ReadableStream({
    async start(stream) {
      await wait(300);
      stream.enqueue(new TextEncoder().encode("{}"));
      stream.close();
    },
  });
  vi.spyOn(globalThis, "fetch").mockResolvedValue(
    new Response(body, { headers: { "X-Server-Time": `${now}` } }),
  );
  await ApiClient.sendRequest("GET", path`v2/clock`);
  // The head comes at once, the body 300 ms later. Set by the head, the clock has run on by about
  // 300 ms when the request is done; set after the body, it would show hardly more than `now`.
  expect(ApiClient.getServerDate()).toBeGreaterThan(now + 250);
});

describe("answers that were there before", () => {
  it("aren't sent again while they are unchanged", async () => {
    const first = await search("moon");
    const fetched = vi.spyOn(globalThis, "fetch");
    expect(await search("moon")).toEqual(first);
    expect(await fetched.mock.results[0]?.value).toMatchObject({ status: 304 });
  });

  it("never answer another question on the same path", async () => {
    const bears = await search("bear");
    server.control.disturb("search", { delayMs: 50, times: 1 });
    // The delay lets one answer overtake the other. Each request carries its own `known`, so a 304
    // for the bears gives the bears, even if the dragons have taken the path's place in the cache
    // meanwhile.
    const [bearsAgain, dragons] = await Promise.all([search("bear"), search("dragon")]);
    expect(bearsAgain).toEqual(bears);
    expect(dragons).not.toEqual(bears);
  });

  it("spare the request until the thing has changed, and a failed request changes nothing in that", async () => {
    const fetched = vi.spyOn(globalThis, "fetch");
    const fetchGame = (lastUpdatedAt: string) =>
      ApiClient.fetchGame({ gameId: 7, shouldFetchPrice: false, lastUpdatedAt });
    const game = await fetchGame("2026-01-15T08:00:00Z");
    expect(await fetchGame("2026-01-15T08:00:00Z")).toEqual(game);
    expect(fetched).toHaveBeenCalledTimes(1);

    // A cached answer is fresh only if it was confirmed strictly after the change. The pauses put
    // the change after the first answer and before the next question.
    await wait(5);
    const change = new Date().toISOString();
    await wait(5);
    server.control.disturb("games/7", { cut: true, times: 1 });
    // The cut request is the second call. Had it renewed the time of the cached answer, the next
    // one would be spared and the count would stay at 2.
    await failureOf(fetchGame(change));
    await fetchGame(change);
    expect(fetched).toHaveBeenCalledTimes(3);
  });
});

describe("a failed request", () => {
  it("tells what the server said, and in its message no more than where", async () => {
    const info = { type: "kick_cooldown", secondsRemaining: 90 } as const;
    server.control.disturb("v2/teams", { refusal: { status: 422, info } });
    const error = await failureOf(ApiClient.sendRequest("POST", path`v2/teams/${"s3cret"}/join`));
    expect(error).toBeInstanceOf(ApiError);
    expect(error).toMatchObject({ status: 422, serverInfo: info });
    // The name in the message ends after two segments: "POST v2/teams: 422 kick_cooldown".
    expect(error.message).not.toContain("s3cret");
  });

  it("is the same kind of error without an answer", async () => {
    server.control.disturb("v2/locales", { cut: true, times: 1 });
    expect(await failureOf(ApiClient.fetchLocales())).toMatchObject({
      status: 0,
      serverInfo: {},
      hasTimedOut: false,
    });

    server.control.disturb("v2/locales", { delayMs: 200 });
    // The inner call still reaches the real `timeout`, so its 20 ms run from here and end before
    // the server's 200. The signal's reason is a TimeoutError, by which `send` tells this case
    // from a broken line.
    vi.spyOn(AbortSignal, "timeout").mockReturnValue(AbortSignal.timeout(20));
    expect(await failureOf(ApiClient.fetchLocales())).toMatchObject({
      status: 0,
      serverInfo: {},
      hasTimedOut: true,
    });
  });

  // A 4xx without an `error` object gets the status 0, and a good status with an unusable body
  // keeps its own, which is no refusal either. So both count as out, while 408 and 429 are
  // excepted by number.
  it.each([
    { what: "a line that breaks in mid-answer", answer: { text: "" }, isOut: true },
    { what: "a hotel's log-in page", answer: { text: "<html>Room number?" }, isOut: true },
    { what: "a gateway's own refusal", answer: { status: 403, text: "<html>Forbidden" }, isOut: true },
    { what: "a good answer without what it is about", answer: { text: "{}" }, isOut: true },
    { what: "a good answer with nothing in it", answer: { text: '{"locales":null}' }, isOut: true },
    { what: "a server that took too long", answer: { status: 408, text: '{"error":{}}' }, isOut: true },
    { what: "too many requests", answer: { status: 429, text: '{"error":{}}' }, isOut: true },
    { what: "a gateway without a server", answer: { status: 502, text: "Bad gateway" }, isOut: true },
    { what: "the server's own refusal", answer: { status: 404, text: '{"error":{}}' }, isOut: false },
  ])("knows whether the server itself has spoken: $what", async ({ answer, isOut }) => {
    server.control.disturb("v2/locales", { answer });
    expect(isServerOut(await failureOf(ApiClient.fetchLocales()))).toBe(isOut);
    server.control.calm();
    await ApiClient.fetchLocales();
  });

  it("isn't waited for when the network has gone", async () => {
    server.control.disturb("v2/locales", { delayMs: 60_000, times: 1 });
    const failure = failureOf(ApiClient.fetchLocales());
    // `sendRequest` awaits nothing before `exchange` adds the request to `underWay`, so it can be
    // aborted at once. An abort without a reason is no TimeoutError.
    abandonRequests();
    expect(await failure).toMatchObject({ status: 0, hasTimedOut: false });
    await ApiClient.fetchLocales();
  });

  it("is sent once more for whoever insists, but not when the time is over or the network has gone", async () => {
    const fetched = vi.spyOn(globalThis, "fetch");
    const fetchInsistently = () => {
      const answer = ApiClient.fetchLocales();
      // The `catch` keeps a failed answer from becoming an unhandled rejection of the insisting
      // work, which nobody awaits. Insisting after the start is early enough, since the count is
      // read only when an attempt fails.
      insistOnAnswers(answer.catch(() => {}));
      return answer;
    };
    server.control.disturb("v2/locales", { cut: true, times: 1 });
    await fetchInsistently();
    expect(fetched).toHaveBeenCalledTimes(2);

    server.control.disturb("v2/locales", { delayMs: 60_000 });
    const failure = failureOf(fetchInsistently());
    abandonRequests();
    await failure;
    vi.spyOn(AbortSignal, "timeout").mockReturnValue(AbortSignal.timeout(20));
    expect(await failureOf(fetchInsistently())).toMatchObject({ hasTimedOut: true });
    // Two calls for the cut request and its repetition, then one for the abandoned and one for the
    // timed-out request: an aborted signal forbids the second attempt.
    expect(fetched).toHaveBeenCalledTimes(4);
  });

  it.each([
    { status: 503, type: "maintenance", event: "ERROR" },
    { status: 401, type: "unauthorized", event: "ERROR" },
    {
      status: 403,
      type: "terms_and_conditions_required",
      event: "API_REQUIRED_TERMS_AND_CONDITIONS_ACCEPTANCE",
    },
    { status: 500, type: undefined, event: "LOG" },
    { status: 422, type: "below_minimum", event: undefined },
  ] as const)("makes the event $event of $status $type", async ({ status, type, event }) => {
    const heard: string[] = [];
    for (const name of ["ERROR", "LOG", "API_REQUIRED_TERMS_AND_CONDITIONS_ACCEPTANCE"] as const) {
      ApiClient.on(name, () => heard.push(name));
    }
    server.control.disturb("v2/level", { refusal: { status, info: { type } } });
    await failureOf(ApiClient.fetchLevel());
    // The type is looked at before the status, so a 503 for maintenance makes ERROR and no LOG.
    // Comparing the whole list also shows that nothing else was emitted.
    expect(heard).toEqual(event ? [event] : []);
  });
});
