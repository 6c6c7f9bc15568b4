// @vitest-environment jsdom
import { beforeEach, expect, it, vi } from "vitest";
import { LocalStore } from "./local-store.ts";

beforeEach(() => {
  vi.restoreAllMocks();
  localStorage.clear();
});

it("keeps what is written until it is removed", () => {
  LocalStore.setObject("GAME_IDS_PER_DAY", { 20260101: [4] });
  LocalStore.addToList("OUTGOING_MIRN_REQUESTS", "first");
  LocalStore.addToList("OUTGOING_MIRN_REQUESTS", "second");
  expect(LocalStore.getObject("GAME_IDS_PER_DAY", {})).toEqual({ 20260101: [4] });
  expect(LocalStore.getList("OUTGOING_MIRN_REQUESTS", [])).toEqual(["first", "second"]);
  LocalStore.removeKey("OUTGOING_MIRN_REQUESTS");
  expect(LocalStore.getList("OUTGOING_MIRN_REQUESTS", [])).toEqual([]);
});

it.each(["{", "null", '"7"', "[7]", ""])("reads the damaged value %s as the default", (damaged) => {
  localStorage.setItem("GAME_LAST_BET", damaged);
  expect(LocalStore.getNumber("GAME_LAST_BET", 50)).toBe(50);
});

it("serves the running app when the storage is full, and writes again when there is room", () => {
  LocalStore.setNumber("GAME_LAST_BET", 50);
  const setItem = vi.spyOn(Storage.prototype, "setItem").mockImplementation(() => {
    throw new DOMException("full", "QuotaExceededError");
  });
  LocalStore.setNumber("GAME_LAST_BET", 100);
  expect(LocalStore.getNumber("GAME_LAST_BET", undefined)).toBe(100);
  setItem.mockRestore();
  LocalStore.setNumber("GAME_LAST_BET", 200);
  expect(localStorage.getItem("GAME_LAST_BET")).toBe("200");
  expect(LocalStore.getNumber("GAME_LAST_BET", undefined)).toBe(200);
});

it("works without any storage", () => {
  vi.spyOn(window, "localStorage", "get").mockImplementation(() => {
    throw new DOMException("forbidden", "SecurityError");
  });
  LocalStore.setBoolean("TEAM_HAS_SEEN_TUTORIAL", true);
  expect(LocalStore.getBoolean("TEAM_HAS_SEEN_TUTORIAL", false)).toBe(true);
  LocalStore.removeKey("TEAM_HAS_SEEN_TUTORIAL");
  expect(LocalStore.getBoolean("TEAM_HAS_SEEN_TUTORIAL", false)).toBe(false);
});

it("finds the login data of an account that was used on this device, and of no other", () => {
  LocalStore.setLoginDataForSupportId("S-1", { userDeviceSecret: "first", name: "Ada" });
  LocalStore.setLoginDataForSupportId("S-2", { userDeviceSecret: "second" });
  expect(LocalStore.getLoginDataForSupportId("S-1")).toEqual({ userDeviceSecret: "first", name: "Ada" });
  expect(LocalStore.getLoginDataForSupportId("constructor")).toBeUndefined();
});
