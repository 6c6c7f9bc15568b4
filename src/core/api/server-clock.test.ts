import { afterEach, expect, it, vi } from "vitest";
import { calculateSecondsUntil, getServerDate, setServerTime } from "./server-clock.ts";

afterEach(() => {
  vi.useRealTimers();
  setServerTime(Date.now());
});

it("counts by the server's clock on a phone whose own clock is wrong", () => {
  vi.useFakeTimers({ now: new Date("2001-01-01") });
  setServerTime(Date.parse("2030-05-01T12:00:00Z"));
  vi.advanceTimersByTime(500);

  expect(getServerDate()).toBe(Date.parse("2030-05-01T12:00:00.500Z"));
  // Rounded up: after 60 whole seconds the moment has come, after 59 it has not.
  expect(calculateSecondsUntil("2030-05-01T12:01:00Z")).toBe(60);
  expect(calculateSecondsUntil(Date.parse("2030-05-01T12:01:00Z"))).toBe(60);
  expect(calculateSecondsUntil("2030-05-01T11:59:00Z")).toBe(-60);
  expect(calculateSecondsUntil("2030-05-01T11:59:00Z", true)).toBe(0);
});
