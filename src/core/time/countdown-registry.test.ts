/*
 * Runs the shared registry under fake timers and gathers all that its listeners hear in one list,
 * so values and order are checked together. Countdowns and listeners live in the module, so the
 * hooks take them off again before the next test.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { CountdownRegistry } from "./countdown-registry.ts";

const heard: unknown[] = [];
const hearSeconds = (seconds: number) => heard.push(seconds);
const hearEnd = (...data: unknown[]) => heard.push(["end", ...data]);

beforeEach(() => {
  vi.useFakeTimers();
  heard.length = 0;
  CountdownRegistry.onUpdate("VOUCHERS", hearSeconds);
  CountdownRegistry.onComplete("VOUCHERS", hearEnd);
});

afterEach(() => {
  CountdownRegistry.clear("VOUCHERS");
  CountdownRegistry.offUpdate("VOUCHERS", hearSeconds);
  CountdownRegistry.offComplete("VOUCHERS", hearEnd);
  vi.useRealTimers();
});

it("reports each second down to zero, then the end, and does so again for the next countdown", () => {
  // The 3 itself is not reported: the first wake-up comes a second later, with 2 left.
  CountdownRegistry.register("VOUCHERS", 3);
  vi.advanceTimersByTime(3000);
  CountdownRegistry.register("VOUCHERS", 1);
  vi.advanceTimersByTime(60_000);
  expect(heard).toEqual([2, 1, 0, ["end"], 0, ["end"]]);
});

it("is right after the phone has slept, when the timers stood still", () => {
  CountdownRegistry.register("VOUCHERS", 100);
  // Moves the clock without firing timers. With the next second 71 have passed, which leaves 29.
  vi.setSystemTime(Date.now() + 70_000);
  vi.advanceTimersByTime(1000);
  expect(heard).toEqual([29]);
  vi.setSystemTime(Date.now() + 70_000);
  vi.advanceTimersByTime(1000);
  expect(heard).toEqual([29, 0, ["end"]]);
});

it("lasts no longer when the device's clock is put back", () => {
  CountdownRegistry.register("VOUCHERS", 3);
  // The first tick finds 3602 seconds left where 2 are the most, so it starts anew from 2 without
  // reporting it.
  vi.setSystemTime(Date.now() - 3_600_000);
  vi.advanceTimersByTime(3000);
  expect(heard).toEqual([1, 0, ["end"]]);
});

it("replaces a running countdown and says nothing of one that was cleared", () => {
  CountdownRegistry.register("VOUCHERS", 2);
  CountdownRegistry.register("VOUCHERS", 5);
  vi.advanceTimersByTime(2500);
  expect(heard).toEqual([4, 3]);
  CountdownRegistry.clear("VOUCHERS");
  vi.advanceTimersByTime(60_000);
  expect(heard).toEqual([4, 3]);
});

// Neither end is below the largest safe integer: one becomes Infinity, and a comparison with NaN
// is false.
it.each([Number.MAX_VALUE, Number.NaN])("never ends a countdown of %s seconds", (seconds) => {
  CountdownRegistry.register("VOUCHERS", seconds);
  expect(vi.getTimerCount()).toBe(0);
});

it("does not end early when a timer can't wait that long", () => {
  CountdownRegistry.register("VOUCHERS", 2 ** 31);
  vi.advanceTimersByTime(1500);
  expect(heard).toEqual([2 ** 31 - 1]);
});

it("does not ask without pause while the server keeps sending a time that has passed", () => {
  const askAgain = () => CountdownRegistry.register("VOUCHERS", -5);
  CountdownRegistry.onComplete("VOUCHERS", askAgain);
  askAgain();
  vi.advanceTimersByTime(3_600_000);
  CountdownRegistry.offComplete("VOUCHERS", askAgain);
  // The waits double from 1 to 512 seconds, then stay at 600: 14 ends in the hour, the last after
  // 3423 seconds. Each adds a 0 and an end.
  expect(heard.filter((entry) => entry !== 0).length).toBeLessThan(20);
  expect(heard.length).toBeGreaterThan(10);
});

it("hands the arcade room to those who wait for its end", () => {
  CountdownRegistry.onComplete("ARCADE_ROOM_UNTIL_STARTED", hearEnd);
  CountdownRegistry.register("ARCADE_ROOM_UNTIL_STARTED", 1, { arcadeRoomId: 7 });
  vi.advanceTimersByTime(1000);
  CountdownRegistry.offComplete("ARCADE_ROOM_UNTIL_STARTED", hearEnd);
  expect(heard).toEqual([["end", { arcadeRoomId: 7 }]]);
});
