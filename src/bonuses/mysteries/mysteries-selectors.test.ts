/*
 * Checks which mysteries the selectors show, in which order, and how many count as unseen. Each
 * case lists what the player holds in short form; hold turns that list into vouchers, mysteries
 * and user parts in a real root state, and the selectors then run on it. The position in the list
 * serves as the mystery's id, so the expected arrays name positions.
 */
import { expect, it } from "vitest";
import { rootReducer } from "#app/lists/root-reducer.ts";
import { type UserVoucherRecord, VoucherState, VoucherTarget } from "#shop/shop-records.ts";
import type { UserMysteryState } from "./mysteries-records.ts";
import { activeMysteries, unseenMysteriesCount, userMysteriesPerGameId } from "./mysteries-selectors.ts";

/** The voucher of a mystery that isn't loaded names no game. */
interface Held {
  /**
   * Left out, it makes a voucher whose mystery is not in the store.
   */
  gameId?: number;
  priority?: number;
  /** Hours. */
  end: number;
  seen?: true;
  /**
   * Left out, the player has no part in the mystery yet.
   */
  part?: UserMysteryState;
}

/**
 * Goes into the state as the vouchers' updatedAt, so the ends in the cases are measured against
 * it: 20 is still ahead, while an end of 10 is over.
 */
const NOW = 10;

/** Each is known by its place in the list. */
function hold(...held: Held[]) {
  // Voucher ids start at 100 and those of user parts at 200, so an id of the wrong kind can't pass
  // for a mystery's.
  const vouchers = held.map(
    ({ end, seen }, id): UserVoucherRecord => ({
      id: 100 + id,
      state: seen ? VoucherState.SEEN : VoucherState.ASSIGNED,
      voucherId: 1,
      expiresAt: end,
      target: { type: VoucherTarget.MYSTERY, id },
    }),
  );
  // The index is taken before anything is dropped, so ids still match the places in the list when
  // an entry names no game.
  const mysteries = held.flatMap(({ gameId, priority = 0 }, id) =>
    gameId === undefined ? [] : [[id, { id, gameId, priority }] as const],
  );
  const userMysteries = held.flatMap(({ part }, id) =>
    part ? [[id, { id: 200 + id, state: part }] as const] : [],
  );
  // The unknown action makes the reducer give its initial state, in which just these two slices
  // are replaced.
  return rootReducer(undefined, { type: "" })
    .set("vouchers", { entities: new Map(vouchers.map((each) => [each.id, each])), updatedAt: NOW })
    .set("mysteries", { mysteries: new Map(mysteries), userMysteries: new Map(userMysteries) });
}

// In the third case place 3 leads by its priority of 1. The seen ones follow, 2 with its end at 30
// before 1 with 40, and the unseen 0 comes last although it ends first.
it.each<{ rule: string; held: Held[]; shown: number[]; unseen: number }>([
  {
    rule: "of one game the one that the player has seen, whatever its end",
    held: [
      { gameId: 1, end: 20 },
      { gameId: 1, end: 30, seen: true },
    ],
    shown: [1],
    unseen: 0,
  },
  {
    rule: "of one game and equally new the one that ends first",
    held: [
      { gameId: 1, end: 30 },
      { gameId: 1, end: 20 },
    ],
    shown: [1],
    unseen: 1,
  },
  {
    rule: "the most important first, then those that were seen, then those that end soon",
    held: [
      { gameId: 1, end: 20 },
      { gameId: 2, end: 40, seen: true },
      { gameId: 3, end: 30, seen: true },
      { gameId: 4, end: 50, priority: 1 },
    ],
    shown: [3, 2, 1, 0],
    unseen: 2,
  },
  {
    rule: "only what can still be found",
    held: [
      { gameId: 1, end: 20, part: "started" },
      { gameId: 2, end: 20, part: "completed" },
      { gameId: 3, end: 20, part: "failed" },
      { gameId: 4, end: NOW },
      { end: 20 },
    ],
    shown: [0],
    unseen: 1,
  },
])("shows $rule", ({ held, shown, unseen }) => {
  const state = hold(...held);
  expect(activeMysteries(state).map(({ id }) => id)).toEqual(shown);
  expect(unseenMysteriesCount(state)).toBe(unseen);
});

it("knows the player's part in the mystery of a game once it has begun", () => {
  const state = hold({ gameId: 1, end: 20, part: "started" }, { gameId: 2, end: 20 });
  // Place 0 has the part 200 in game 1. Game 2 has no part yet and so no entry.
  expect([...userMysteriesPerGameId(state)]).toEqual([[1, 200]]);
});
