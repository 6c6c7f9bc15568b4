import { afterEach, beforeEach, expect, it, vi } from "vitest";
import {
  beginCachedRequest,
  clearApiResponseCache,
  getFreshCachedBody,
  initializeApiResponseCache,
  resolveParsedResponse,
  setLanguageOfAnswers,
} from "./response-cache.ts";

const DAY_MS = 86_400_000;

let text = "";
const save = vi.fn(async (newText: string) => {
  text = newText;
});
const storage = { load: async () => text, save };
await initializeApiResponseCache(storage);

beforeEach(async () => {
  vi.useFakeTimers({ now: Date.parse("2030-05-01") });
  setLanguageOfAnswers("en");
  await clearApiResponseCache();
});

afterEach(() => vi.useRealTimers());

/** The server answers a question for the first time. */
const answer = (endpoint: string, body: unknown, parameters?: object) =>
  resolveParsedResponse(
    { ...beginCachedRequest(endpoint, parameters), known: undefined },
    { eTag: "x", body },
  );

const sentETag = (endpoint: string, parameters?: object) =>
  beginCachedRequest(endpoint, parameters).known?.eTag;
const stored = () => JSON.parse(text);

const haveWritten = () => vi.advanceTimersByTimeAsync(1000);

async function restart(damage = (text: string) => text) {
  await haveWritten();
  const damaged = damage(text);
  await clearApiResponseCache();
  text = damaged;
  await initializeApiResponseCache(storage);
}

it("forgets at start what nobody has used for thirty days", async () => {
  answer("old", {});
  await vi.advanceTimersByTimeAsync(1);
  answer("young", {});
  await vi.advanceTimersByTimeAsync(30 * DAY_MS - 1001);
  await restart();
  expect([sentETag("old"), sentETag("young")]).toEqual([undefined, "x"]);
});

it.each(["", "{", "null", "[]", "7", '{"endpoints":null}', '{"endpoints":{"v2/level":null}}'])(
  "starts empty with %j in the storage",
  async (damaged) => {
    text = damaged;
    await initializeApiResponseCache(storage);
    expect(sentETag("v2/level")).toBeUndefined();
  },
);

it("asks anew for an answer that isn't any more what the server has sent", async () => {
  answer("v2/level", { level: { index: 7 } });
  answer("v2/locales", { locales: ["en"] });
  await restart((text) => text.replace('"index":7', '"place":7'));
  expect([sentETag("v2/level"), sentETag("v2/locales")]).toEqual([undefined, "x"]);
});

it("knows the answer to the same question in the same language only", async () => {
  const game = { title: "Dragon's kitchen" };
  answer("v2/games/7", game, { withPrice: true, currency: undefined });
  await restart();
  const knows = (parameters?: object) => [
    sentETag("v2/games/7", parameters),
    getFreshCachedBody("v2/games/7", parameters, 0),
  ];
  const known = ["x", game];
  const unknown = [undefined, undefined];
  expect(knows({ withPrice: true })).toEqual(known);
  expect([knows(), knows({ withPrice: true, currency: "EUR" })]).toEqual([unknown, unknown]);
  setLanguageOfAnswers("de");
  expect(knows({ withPrice: true })).toEqual(unknown);
});

it("spares the request for what hasn't changed since, if somebody knows that", () => {
  answer("v2/games/7", "known");
  const dates = ["2030-04-30", "2030-05-01", "soon", null, undefined];
  expect(dates.map((date) => getFreshCachedBody("v2/games/7", undefined, date))).toEqual([
    "known",
    ...[undefined, undefined, undefined, undefined],
  ]);
});

it("drops an entry whose answer has lost its ETag, and writes a burst of changes once", async () => {
  save.mockClear();
  answer("v2/level", { level: 1 });
  answer("v2/locales", { locales: [] });
  resolveParsedResponse(beginCachedRequest("v2/level"), { body: { level: 2 } });
  await haveWritten();
  expect(Object.keys(stored().endpoints)).toEqual(["v2/locales"]);
  expect(save).toHaveBeenCalledTimes(1);
});

it("keeps nothing that was asked for before it was cleared", async () => {
  const request = beginCachedRequest("v2/games/7");
  const isCleared = clearApiResponseCache();
  resolveParsedResponse(request, { eTag: "a", body: { title: "Drachenküche" } });
  await isCleared;
  expect(stored()).toEqual({ endpoints: {} });
});
