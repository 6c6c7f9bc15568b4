// @vitest-environment jsdom
import { beforeEach, expect, it, vi } from "vitest";

/** Each run of the app loads its modules anew. */
async function startApp() {
  // The storage module keeps its closed flag and its refused values in module variables. Only a
  // fresh import opens it again, while localStorage lives on as it does between two real runs.
  vi.resetModules();
  return import("./account-values.ts");
}

beforeEach(() => localStorage.clear());

it("gives each account its own values, and the device's to all", async () => {
  localStorage.setItem("PREFERENCES", "{}");
  localStorage.setItem("CACHE_API/v2/level", "{}");
  localStorage.setItem("UI_LOBBY", "[1]");
  // No account was known before, so nothing moves: what lies in the storage simply becomes Q1's.
  expect((await startApp()).handOverTo("Q1")).toBe(false);

  const first = await startApp();
  expect(first.handOverTo("Q2")).toBe(true);
  expect(localStorage.UI_LOBBY).toBeUndefined();
  // Only the part before the first slash decides, so "CACHE_API/v2/level" counts as CACHE_API and
  // stays.
  expect([localStorage.PREFERENCES, localStorage["CACHE_API/v2/level"]]).toEqual(["{}", "{}"]);
  localStorage.setItem("UI_LOBBY", "[2]");

  // Q1's "[1]" comes back while Q2's "[2]" is put away in the same step.
  expect((await startApp()).handOverTo("Q1")).toBe(true);
  expect(localStorage.UI_LOBBY).toBe("[1]");
  expect((await startApp()).handOverTo("Q1")).toBe(false);
  expect((await startApp()).handOverTo("Q2")).toBe(true);
  expect(localStorage.UI_LOBBY).toBe("[2]");
});

it("lets the run that has ended write nothing among the values of the next account", async () => {
  const { handOverTo } = await startApp();
  // Without a reset in between, this is the very module that handOverTo closes.
  const { LocalStore, storedKey } = await import("./local-store.ts");
  const { isNumber } = await import("#core/utils/shapes.ts");
  handOverTo("Q1");
  handOverTo("Q2");
  LocalStore.setNumber(storedKey("GAME_LAST_BET", isNumber), 50);
  expect(localStorage.GAME_LAST_BET).toBeUndefined();
});

it("doesn't start the app over and over when the storage takes nothing", async () => {
  (await startApp()).handOverTo("Q1");
  vi.spyOn(Storage.prototype, "setItem").mockImplementation(() => {
    throw new DOMException("full", "QuotaExceededError");
  });
  // The new name is refused, so the storage still says Q1. An answer of true would restart the
  // app, which would find Q1 again, and so on.
  expect((await startApp()).handOverTo("Q2")).toBe(false);
  vi.restoreAllMocks();
});

it("keeps nothing of an account that is no more, not even the way back", async () => {
  localStorage.setItem("UI_LOBBY", "[1]");
  localStorage.setItem("LOGIN_DATA", '{"Q1":{"userDeviceSecret":"a"},"Q2":{"userDeviceSecret":"b"}}');
  (await startApp()).handOverTo("Q1");
  (await startApp()).forgetAccount();
  // LOGIN_DATA is the device's and stays as a key; only Q1's entry in it goes.
  expect({ ...localStorage }).toEqual({ LOGIN_DATA: '{"Q2":{"userDeviceSecret":"b"}}' });
});
