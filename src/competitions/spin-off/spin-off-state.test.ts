/*
 * Checks the reducer alone, without a store or a server. The first table is about whose scores
 * count when a contest is received again, the second about which phase changes are accepted.
 */
import { expect, it } from "vitest";
import {
  spinOffLiveResultReceive,
  spinOffNotifyEnded,
  spinOffNotifyStarted,
  spinOffReceive,
} from "./spin-off-actions.ts";
import { spinOffOf } from "./spin-off-fixture.ts";
import { spinOffReducer } from "./spin-off-state.ts";

const [sent, live] = [[{ gameId: 5, score: 10 }], [{ gameId: 5, score: 99 }]];

it.each([
  ["keeps the live score while the contest runs", {}, live],
  ["takes the final score of the ended contest", { state: "ended" }, sent],
  ["takes the score of a new contest", { id: 2 }, sent],
] as const)("%s", (_, fields, results) => {
  // The contest has to come first, since live results are dropped while none is known. Afterwards
  // contest 1 is held as started with a score of 99.
  const known = [
    spinOffReceive({ spinOff: spinOffOf({ results: sent }) }),
    spinOffLiveResultReceive({ results: live }),
  ].reduce(spinOffReducer, undefined);
  const spinOff = spinOffOf({ ...fields, results: sent });
  expect(spinOffReducer(known, spinOffReceive({ spinOff })).current?.results).toEqual(results);
});

it.each([
  ["published", "started", "published"],
  ["started", "started", "preliminary_ended"],
  ["ended", "ended", "ended"],
] as const)("a contest that is %s is %s once it begins and %s once it ends", (state, begun, ended) => {
  // Both events start from this same state and don't follow one another. So a contest that is
  // still published stays so when it is told of its end.
  const before = spinOffReducer(undefined, spinOffReceive({ spinOff: spinOffOf({ state }) }));
  expect(spinOffReducer(before, spinOffNotifyStarted()).current?.state).toBe(begun);
  expect(spinOffReducer(before, spinOffNotifyEnded()).current?.state).toBe(ended);
});
