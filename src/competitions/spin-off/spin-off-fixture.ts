/*
 * Builds a contest for tests, with times relative to the server's clock, and puts it into a root
 * state. Fields that a test passes replace the defaults whole, so new results leave gameIds as
 * they are.
 */
import { getServerDate } from "#core/api/server-clock.ts";
import type { RootState } from "#core/store/root-state.ts";
import type { SpinOffRecord } from "../competition-records.ts";

/** Ends in two hours. Game 2 leads, and game 3 would have to go. */
export const spinOffOf = (fields: Partial<SpinOffRecord> = {}): SpinOffRecord => ({
  id: 1,
  state: "started",
  results: [
    { gameId: 1, score: 500 },
    { gameId: 2, score: 1000 },
    { gameId: 3, score: 250 },
  ],
  gameIds: [1, 2, 3],
  startsAt: getServerDate() - 3_600_000,
  endsAt: getServerDate() + 7_200_000,
  retiresAt: getServerDate() + 90_000_000,
  ...fields,
});

export const withSpinOff =
  (fields?: Partial<SpinOffRecord>) =>
  (state: RootState): RootState =>
    state.set("spinOff", { current: spinOffOf(fields) });
