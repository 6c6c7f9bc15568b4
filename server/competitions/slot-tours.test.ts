/*
 * Checks with faked timers and a faked clock that the second of two endIn calls decides when a
 * tour ends.
 */
import { afterEach, expect, it, vi } from "vitest";
import { createWorld } from "../world.ts";
import { slotTours } from "./tour-list.ts";

afterEach(() => void vi.useRealTimers());

it("ends a tour by its latest timer, also when that is ahead of the clock", () => {
  vi.useFakeTimers({ toFake: ["setTimeout", "Date"] });
  const { players, slotTours: tours } = createWorld();
  const player = players.add("en");
  player.user.tickets = 10;
  tours.begin(player, slotTours[0] as (typeof slotTours)[number], 1);
  tours.endIn(player, 10);
  tours.endIn(player, 20);
  vi.advanceTimersByTime(10_000);
  expect(player.slotTour).toBeDefined();
  // Sets the clock back 1 ms, so the last timer fires at 19,999 ms while expiresAt says 20,000.
  vi.setSystemTime(Date.now() - 1);
  vi.advanceTimersByTime(10_000);
  expect(player.slotTour).toBeUndefined();
});
