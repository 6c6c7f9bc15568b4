import { beforeEach, expect, it, vi } from "vitest";
import { LocalStore } from "#core/storage/local-store.ts";
import { CACHE_API } from "./cache-storage.ts";
import {
  beginCachedRequest,
  clearApiResponseCache,
  getCachedETag,
  initializeApiResponseCache,
  resolveParsedResponse,
} from "./response-cache.ts";

const DAY_MS = 86_400_000;

beforeEach(clearApiResponseCache);

const stored = () => JSON.parse(LocalStore.getString(CACHE_API, "{}"));

it("forgets at start what nobody has used for thirty days", async () => {
  vi.useFakeTimers({ toFake: ["Date"], now: 100 * DAY_MS });
  const entry = (age: number) => ({ eTag: "x", body: {}, lastAccessedOrModifiedAt: 100 * DAY_MS - age });
  const endpoints = { old: entry(30 * DAY_MS), young: entry(30 * DAY_MS - 1) };
  LocalStore.setString(CACHE_API, JSON.stringify({ endpoints }));
  await initializeApiResponseCache();
  expect([getCachedETag("old"), getCachedETag("young")]).toEqual([undefined, "x"]);
  vi.useRealTimers();
});

it.each(["", "{", "null", "[]", "7", '{"endpoints":null}', '{"endpoints":{"v2/level":null}}'])(
  "starts empty with %j in the storage",
  async (text) => {
    LocalStore.setString(CACHE_API, text);
    await initializeApiResponseCache();
    expect(getCachedETag("v2/level")).toBeUndefined();
  },
);

it("drops an entry whose answer has lost its ETag, and writes a burst of changes once", async () => {
  const write = vi.spyOn(LocalStore, "setString");
  resolveParsedResponse(beginCachedRequest("v2/level"), { eTag: "a", body: { level: 1 } });
  resolveParsedResponse(beginCachedRequest("v2/locales"), { eTag: "b", body: { locales: [] } });
  resolveParsedResponse(beginCachedRequest("v2/level"), { body: { level: 2 } });
  await vi.waitFor(() => expect(Object.keys(stored().endpoints)).toEqual(["v2/locales"]));
  expect(write).toHaveBeenCalledTimes(1);
});

it("keeps nothing that was asked for before it was cleared", async () => {
  const request = beginCachedRequest("v2/games/7");
  const isCleared = clearApiResponseCache();
  resolveParsedResponse(request, { eTag: "a", body: { title: "Drachenküche" } });
  await isCleared;
  expect(stored()).toEqual({ endpoints: {} });
});
