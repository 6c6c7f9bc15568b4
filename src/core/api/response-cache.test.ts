// @vitest-environment jsdom
import { afterEach, beforeEach, expect, it, vi } from "vitest";

const DAY_MS = 86_400_000;

/** Each run of the app loads its modules anew. */
async function startApp() {
  vi.resetModules();
  const cache = await import("./response-cache.ts");
  cache.setLanguageOfAnswers("en");
  // Every `answer` bears the ETag "x". Without `known: undefined`, a second answer on a path would
  // pass for a confirmation of the first, and its body would be lost.
  return {
    ...cache,
    /** The server answers a question for the first time. */
    answer: (endpoint: string, body: unknown, parameters?: object) =>
      cache.resolveParsedResponse(
        { ...cache.beginCachedRequest(endpoint, parameters), known: undefined },
        { eTag: "x", body },
      ),
    sentETag: (endpoint: string, parameters?: object) =>
      cache.beginCachedRequest(endpoint, parameters).known?.eTag,
  };
}

let app: Awaited<ReturnType<typeof startApp>>;

/**
 * Enough for the save delay of 1000 ms and the zero timers that follow, one after each text,
 * before the notes are written.
 */
const haveWritten = () => vi.advanceTimersByTimeAsync(2000);
const restart = async () => {
  await haveWritten();
  app = await startApp();
};

const setItem = vi.spyOn(Storage.prototype, "setItem");
/** The paths whose answers the device has written since the last look. */
const written = () =>
  setItem.mock.calls
    .splice(0)
    .flatMap(([name]) => (name === "CACHE_API" ? [] : name.replace("CACHE_API/", "")));

beforeEach(async () => {
  vi.useFakeTimers({ now: Date.parse("2030-05-01") });
  localStorage.clear();
  app = await startApp();
  written();
});

afterEach(() => vi.useRealTimers());

it("forgets what nobody has used for thirty days", async () => {
  app.answer("old", {});
  await vi.advanceTimersByTimeAsync(1);
  app.answer("young", {});
  await vi.advanceTimersByTimeAsync(30 * DAY_MS - 1);
  await restart();
  // `restart` has moved the clock by 2 s. With that taken back, `old` is exactly 30 days old and
  // out, while `young` is 1 ms younger and still in.
  vi.setSystemTime(Date.now() - 2000);
  expect([app.sentETag("old"), app.sentETag("young")]).toEqual([undefined, "x"]);
});

it.each([
  ["CACHE_API", "{"],
  ["CACHE_API", "null"],
  ["CACHE_API", '{"v2/level":7}'],
  ["CACHE_API/v2/level", ""],
  ["CACHE_API/v2/level", "7"],
  ["CACHE_API/v2/level", '"{"'],
])("asks anew with the damaged %s %s in the storage", async (name, damaged) => {
  app.answer("v2/level", {});
  await restart();
  expect(app.sentETag("v2/level")).toBe("x");
  // The look above has loaded the notes into memory; only a new run reads them from the storage
  // again.
  await restart();
  localStorage.setItem(name, damaged);
  expect(app.sentETag("v2/level")).toBeUndefined();
});

it("asks anew for an answer that isn't any more what the server has sent", async () => {
  app.answer("v2/level", { level: { index: 7 } });
  app.answer("v2/locales", { locales: ["en"] });
  await restart();
  const name = "CACHE_API/v2/level";
  // Both words have five letters, so the text remains valid JSON of the same length, and only the
  // checksum gives it away.
  localStorage.setItem(name, `${localStorage.getItem(name)}`.replace("index", "place"));
  expect([app.sentETag("v2/level"), app.sentETag("v2/locales")]).toEqual([undefined, "x"]);
});

it("asks anew when the storage had no room for the newest answer", async () => {
  app.answer("v2/games/7", "old");
  await restart();
  // Texts are written before the notes, so the error hits the new text. The notes then hold the
  // checksum of "new" while the storage still has "old", which the next run must not give.
  setItem.mockImplementationOnce(() => {
    throw new DOMException("Full", "QuotaExceededError");
  });
  app.answer("v2/games/7", "new");
  await haveWritten();
  const isKnown = () => app.getFreshCachedBody("v2/games/7", undefined, 0);
  expect(isKnown()).toBe("new");
  await restart();
  expect(isKnown()).toBeUndefined();
});

it("knows the answer to the same question in the same language only", async () => {
  const game = { title: "Dragon's kitchen" };
  // JSON leaves out keys that are undefined, so this is the same question as `{ withPrice: true
  // }`.
  app.answer("v2/games/7", game, { withPrice: true, currency: undefined });
  await restart();
  const knows = (parameters?: object) => [
    app.sentETag("v2/games/7", parameters),
    app.getFreshCachedBody("v2/games/7", parameters, 0),
  ];
  const known = ["x", game];
  const unknown = [undefined, undefined];
  expect(knows({ withPrice: true })).toEqual(known);
  expect([knows(), knows({ withPrice: true, currency: "EUR" })]).toEqual([unknown, unknown]);
  app.setLanguageOfAnswers("de");
  expect(knows({ withPrice: true })).toEqual(unknown);
});

it("spares the request for what hasn't changed since, if somebody knows that", () => {
  app.answer("v2/games/7", "known");
  // The answer dates from 2030-05-01, 0:00 UTC. The day before is earlier; the equal date fails
  // because the comparison is strict.
  const dates = ["2030-04-30", "2030-05-01", "soon", null, undefined];
  expect(dates.map((date) => app.getFreshCachedBody("v2/games/7", undefined, date))).toEqual([
    "known",
    ...[undefined, undefined, undefined, undefined],
  ]);
});

it("takes no answer for newer than it is, when the device's clock has been put forward since the last one", async () => {
  const { setServerTime } = await import("./server-clock.ts");
  const now = Date.now();
  setServerTime(now, now);
  vi.setSystemTime(now + 40 * DAY_MS);
  const request = app.beginCachedRequest("v2/games/7");
  // `askedAt` is 40 days ahead by the device's clock. It is turned into server time only when the
  // answer is resolved, after this correction, and so becomes `now`. Turned earlier, it would pass
  // for newer than `now` + 10 minutes.
  setServerTime(now, Date.now());
  app.resolveParsedResponse(request, { eTag: "x", body: "known" });
  const isKnownSince = (time: number) => app.getFreshCachedBody("v2/games/7", undefined, time) === "known";
  expect([isKnownSince(now - 1), isKnownSince(now + 600_000)]).toEqual([true, false]);
});

it("writes what has changed and nothing else, also while answers keep coming", async () => {
  for (const endpoint of ["v2/level", "v2/locales", "v2/friends"]) {
    app.answer(endpoint, {});
    await vi.advanceTimersByTimeAsync(600);
  }
  // The answers came at 0, 600 and 1200 ms. Later ones don't put off the timer of the first, so at
  // 1800 ms its text is written.
  expect(written()).toContain("v2/level");
  await haveWritten();
  written();
  app.answer("v2/level", { level: 2 });
  // A confirmation changes only the time in the note, so the text of the friends isn't written
  // again.
  expect(app.resolveParsedResponse(app.beginCachedRequest("v2/friends"), { eTag: "x" })).toEqual({});
  await haveWritten();
  expect(written()).toEqual(["v2/level"]);
});

it("drops an answer that has lost its ETag", async () => {
  app.answer("v2/level", { level: 1 });
  app.resolveParsedResponse(app.beginCachedRequest("v2/level"), { body: { level: 2 } });
  await restart();
  expect(app.sentETag("v2/level")).toBeUndefined();
});

it("has a limit, at which those go that were used longest ago", async () => {
  // An earlier version has kept all answers there.
  localStorage.setItem("CACHE_API", '"{}"');
  const endpoints = ["first", "second", "third", "fourth"];
  // Counted from the newest, two texts of 400,000 characters fit into the limit of 1,000,000, and
  // a third would make 1,200,000. The wait in each round gives every note a time of its own to
  // sort by.
  for (const endpoint of endpoints) {
    app.answer(endpoint, "x".repeat(400_000));
    await haveWritten();
  }
  expect(endpoints.map((endpoint) => app.sentETag(endpoint))).toEqual([undefined, undefined, "x", "x"]);
  expect(Object.keys(localStorage)).toEqual(["CACHE_API", "CACHE_API/third", "CACHE_API/fourth"]);
});

it("keeps nothing that was asked for before it was cleared", async () => {
  app.answer("v2/level", {});
  await haveWritten();
  app.answer("v2/locales", {});
  const request = app.beginCachedRequest("v2/games/7");
  app.clearApiResponseCache();
  // The request still holds the cache from before the clearing, so its answer goes there, while
  // the planned write takes the new, empty one. The unwritten text of the locales is left behind
  // in the same way.
  app.resolveParsedResponse(request, { eTag: "a", body: { title: "Drachenküche" } });
  await haveWritten();
  expect({ ...localStorage }).toEqual({ CACHE_API: "{}" });
});
