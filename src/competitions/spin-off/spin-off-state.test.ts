import { expect, it } from "vitest";
import type { SpinOffRecord } from "#core/data/competition-records.ts";
import {
  spinOffLiveResultReceive,
  spinOffNotifyEnded,
  spinOffNotifyStarted,
  spinOffReceive,
} from "./spin-off-actions.ts";
import { spinOffReducer } from "./spin-off-state.ts";

const spinOff = (fields: Partial<SpinOffRecord>): SpinOffRecord => ({
  id: 1,
  state: "started",
  results: [{ gameId: 5, score: 10 }],
  startsAt: 0,
  endsAt: 0,
  retiresAt: 0,
  gameIds: [5],
  ...fields,
});

const withLiveScore = [
  spinOffReceive({ spinOff: spinOff({}) }),
  spinOffLiveResultReceive({ results: [{ gameId: 5, score: 99 }] }),
].reduce(spinOffReducer, undefined);

it.each([
  ["keeps the live score while the contest runs", {}, 99],
  ["takes the final score of the ended contest", { state: "ended" }, 10],
  ["takes the score of a new contest", { id: 2 }, 10],
] as const)("%s", (_, fields, score) => {
  const { current } = spinOffReducer(withLiveScore, spinOffReceive({ spinOff: spinOff(fields) }));
  expect(current?.results).toEqual([{ gameId: 5, score }]);
});

it.each([
  ["published", "started", "published"],
  ["started", "started", "preliminary_ended"],
  ["ended", "ended", "ended"],
] as const)("a contest that is %s is %s once it begins and %s once it ends", (state, begun, ended) => {
  const before = spinOffReducer(undefined, spinOffReceive({ spinOff: spinOff({ state }) }));
  expect(spinOffReducer(before, spinOffNotifyStarted()).current?.state).toBe(begun);
  expect(spinOffReducer(before, spinOffNotifyEnded()).current?.state).toBe(ended);
});
