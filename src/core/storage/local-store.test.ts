// @vitest-environment jsdom
import { beforeEach, expect, it, vi } from "vitest";
import { isBoolean, isListOf, isNumber, isText } from "#core/utils/shapes.ts";
import { LocalStore, storedKey } from "./local-store.ts";

const BET = storedKey("BET", isNumber);
const NAMES = storedKey("NAMES", isListOf(isText));
const IS_OPEN = storedKey("IS_OPEN", isBoolean);

// The mocks go first, because one of them makes the mere access to localStorage throw, and clear()
// would fail with it. Values that the storage refused lie in the module and aren't cleared here,
// so a test has to leave none behind.
beforeEach(() => {
  vi.restoreAllMocks();
  localStorage.clear();
});

it("keeps what is written until it is removed", () => {
  LocalStore.setNumber(BET, 50);
  // The list doesn't exist yet: addToList starts from an empty one and writes the whole list anew
  // each time.
  LocalStore.addToList(NAMES, "first");
  LocalStore.addToList(NAMES, "second");
  expect(LocalStore.getNumber(BET, 0)).toBe(50);
  expect(LocalStore.getList(NAMES, [])).toEqual(["first", "second"]);
  LocalStore.removeKey(NAMES);
  expect(LocalStore.getList(NAMES, [])).toEqual([]);
});

// "{" can't be parsed; "null", '"7"' and "[7]" can, but give no number.
it.each(["{", "null", '"7"', "[7]", ""])(
  "reads the damaged value %s as the default, and removes it",
  (damaged) => {
    // Written past LocalStore, which would only store proper JSON.
    localStorage.setItem("BET", damaged);
    expect(LocalStore.getNumber(BET, 50)).toBe(50);
    expect(localStorage.getItem("BET")).toBeNull();
  },
);

it("serves the running app when the storage is full, and writes again when there is room", () => {
  LocalStore.setNumber(BET, 50);
  const setItem = vi.spyOn(Storage.prototype, "setItem").mockImplementation(() => {
    throw new DOMException("full", "QuotaExceededError");
  });
  LocalStore.setNumber(BET, 100);
  // The storage still holds 50; the refused 100 is looked up before it.
  expect(LocalStore.getNumber(BET, undefined)).toBe(100);
  setItem.mockRestore();
  // A write that succeeds also drops the refused 100, which would otherwise hide the 200 from
  // every later read.
  LocalStore.setNumber(BET, 200);
  expect(localStorage.getItem("BET")).toBe("200");
  expect(LocalStore.getNumber(BET, undefined)).toBe(200);
});

it("works without any storage", () => {
  // Here even reading the property throws, not just a method of it, so LocalStore must touch
  // localStorage inside its try blocks.
  vi.spyOn(window, "localStorage", "get").mockImplementation(() => {
    throw new DOMException("forbidden", "SecurityError");
  });
  LocalStore.setBoolean(IS_OPEN, true);
  expect(LocalStore.getBoolean(IS_OPEN, false)).toBe(true);
  LocalStore.removeKey(IS_OPEN);
  expect(LocalStore.getBoolean(IS_OPEN, false)).toBe(false);
});

it("finds the login data of an account that was used on this device, and of no other", () => {
  LocalStore.setLoginDataForSupportId("S-1", { userDeviceSecret: "first", name: "Ada" });
  LocalStore.setLoginDataForSupportId("S-2", { userDeviceSecret: "second" });
  expect(LocalStore.getLoginDataForSupportId("S-1")).toEqual({ userDeviceSecret: "first", name: "Ada" });
  // Every plain object inherits a "constructor", so a simple index into the table would find
  // something here.
  expect(LocalStore.getLoginDataForSupportId("constructor")).toBeUndefined();
});
