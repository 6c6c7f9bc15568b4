/*
 * Checks how the server's clock is learnt and read. Fake timers hold the phone in 2001 while the
 * server says 2030, so reading the phone's clock alone would fail.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { calculateSecondsUntil, getServerDate, setServerTime } from "./server-clock.ts";

const NOON = Date.parse("2030-05-01T12:00:00Z");

beforeEach(() => {
  vi.useFakeTimers({ now: new Date("2001-01-01") });
  setServerTime(NOON, Date.now());
});
afterEach(() => {
  vi.useRealTimers();
  setServerTime(Date.now(), Date.now());
});

it("counts by the server's clock on a phone whose own clock is wrong", () => {
  vi.advanceTimersByTime(500);
  expect(getServerDate()).toBe(NOON + 500);
  // Rounded up: after 60 whole seconds the moment has come, after 59 it has not.
  expect(calculateSecondsUntil("2030-05-01T12:01:00Z")).toBe(60);
  expect(calculateSecondsUntil(Date.parse("2030-05-01T12:01:00Z"))).toBe(60);
  expect(calculateSecondsUntil("2030-05-01T11:59:00Z")).toBe(-60);
  expect(calculateSecondsUntil("2030-05-01T11:59:00Z", true)).toBe(0);
});

it.each([
  { what: "a slow answer", named: 2000, phoneMoves: 0 },
  { what: "a phone that was set back", named: 8000, phoneMoves: -60_000 },
  { what: "a phone that was set forward", named: 8000, phoneMoves: 60_000 },
])("goes on after $what", ({ named, phoneMoves }) => {
  const askedAt = Date.now() + phoneMoves;
  vi.setSystemTime(askedAt + 8000);
  // For the slow answer the bounds lie 6000 below and 2000 above the known offset, which stays; a
  // phone moved by a minute puts it outside them, and the lower bound replaces it.
  setServerTime(NOON + named, askedAt);
  expect(getServerDate()).toBe(NOON + 8000);
});
