/*
 * Checks with fake timers that a restart pushes the end back but keeps the first parameters, and
 * that an overlong delay cancels. One listener, added once for all tests, notes what it is handed
 * and whether the name still counts as scheduled.
 */
import { afterAll, beforeEach, expect, it, vi } from "vitest";
import { NamedTimers } from "./named-timers.ts";

const fired = vi.fn();
const first = async () => {};
const second = async () => {};
NamedTimers.on("TEAM_VISIBILITY_UPDATE_ON_SERVER", (update) => {
  fired(update, NamedTimers.isTimerScheduled("TEAM_VISIBILITY_UPDATE_ON_SERVER"));
});

beforeEach(() => {
  vi.useFakeTimers();
  fired.mockClear();
});
afterAll(() => {
  vi.useRealTimers();
});

it("fires once after the last of several changes, with what was there before the first", () => {
  NamedTimers.restartTimer("TEAM_VISIBILITY_UPDATE_ON_SERVER");
  expect(NamedTimers.isTimerScheduled("TEAM_VISIBILITY_UPDATE_ON_SERVER")).toBe(false);

  NamedTimers.scheduleTimer("TEAM_VISIBILITY_UPDATE_ON_SERVER", 1000, first);
  // The restarts come at 900, 1800 and 2700 ms, so the timer is due at 3700; the 999 ms below stop
  // just short of it.
  for (let change = 0; change < 3; change++) {
    vi.advanceTimersByTime(900);
    NamedTimers.restartTimer("TEAM_VISIBILITY_UPDATE_ON_SERVER");
  }
  vi.advanceTimersByTime(999);
  expect(fired).not.toHaveBeenCalled();
  vi.advanceTimersByTime(60_000);
  expect(fired.mock.calls).toEqual([[first, false]]);
});

it("plans nothing when the delay is too long for a timer, and drops what was planned", () => {
  NamedTimers.scheduleTimer("TEAM_VISIBILITY_UPDATE_ON_SERVER", 1000, first);
  // One more than the longest delay. The earlier timer is dropped before the delay is checked.
  NamedTimers.scheduleTimer("TEAM_VISIBILITY_UPDATE_ON_SERVER", 2 ** 31, second);
  expect(NamedTimers.isTimerScheduled("TEAM_VISIBILITY_UPDATE_ON_SERVER")).toBe(false);
  vi.advanceTimersByTime(60_000);
  expect(fired).not.toHaveBeenCalled();
});
