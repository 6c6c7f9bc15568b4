/** Whatever the player changes: however the answer fails, the app ends where the server is, and tells of no failure. */
import { expect, it, vi } from "vitest";
import type { Disturbance } from "#server/control.ts";
import { changesAmongPlayers } from "./changes-among-players-fixture.ts";
import { ownChanges } from "./own-changes-fixture.ts";
import { enter, server } from "./player-fixture.ts";

// Pauses stay in two sizes: one of 5000 ms or more lasts 1000 ms, one of 4999 ms a single
// millisecond. A long wait thus still outlasts the short ones beside it.
vi.mock("#core/time/wait.ts", () => ({
  wait: (ms: number) => new Promise((resolve) => setTimeout(resolve, ms >= 5000 ? 1000 : 1)),
}));

const PAGE = "<!doctype html><title>Welcome to our hotel</title>";
/**
 * `timesOut` and `sendsAgain` steer the stubbed `fetch`, and `taps` counts the dispatches. The
 * test takes these three out, so that only the rest reaches `disturb`.
 */
const failures: Record<string, Disturbance & { timesOut?: true; sendsAgain?: true; taps?: 2 }> = {
  "is lost": { cut: true },
  "is lost, and the browser asks again": { cut: true, sendsAgain: true },
  "is lost, and was asked for by two taps": { cut: true, taps: 2 },
  "would have come too late": { cut: true, timesOut: true },
  "breaks off": { answer: { text: "" } },
  "is a web page": { answer: { text: PAGE } },
  "tells nothing": { answer: { text: "{}" } },
  "is a gateway’s": { answer: { status: 502, text: PAGE } },
};

it.each(
  Object.entries({ ...changesAmongPlayers, ...ownChanges }).flatMap(([what, change]) =>
    Object.entries(failures).map(([failure, how]) => ({ what, failure, how, ...change })),
  ),
)("ends where the server is when the player $what and the answer $failure", async (change) => {
  const { player, dispatch, shown, look, lookAnew, errors } = await enter(change);
  const before = await look();
  const { timesOut = false, sendsAgain = false, taps = 1, ...how } = change.how;
  server.control.disturb(change.request, { ...how, afterwards: true, times: 1 });
  // Both are set in each case, to false as well, because the cases share one `server.browser`.
  Object.assign(server.browser, { timesOut, sendsAgain });
  const wish = change.act(player);
  await Promise.all(Array.from({ length: taps }, () => dispatch(wish)));
  await server.settle();
  // Read before `lookAnew`, whose new login would fetch whatever the app had missed.
  const after = shown();
  // Without this, a change that did nothing at all would pass.
  expect(after).not.toEqual(before);
  expect(errors()).toEqual([]);
  expect(after).toEqual(await lookAnew());
});
