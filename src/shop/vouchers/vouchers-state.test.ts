/*
 * Fills the reducer with vouchers that differ in target type or number, sends one action, and
 * lists the targets whose vouchers are USED afterwards.
 */
import { expect, it } from "vitest";
import { bonusClaimSuccess } from "#bonuses/bonus-actions.ts";
import { slotToursCurrentFetchReceive } from "#competitions/slot-tours/slot-tours-actions.ts";
import type { UserVoucherRecord } from "../shop-records.ts";
import { userVoucherReceive } from "./voucher-actions.ts";
import { vouchersReducer } from "./vouchers-state.ts";

/**
 * Five share the number 7, so the number alone can't decide; the last shares only its type with
 * the first.
 */
const targets = [
  { type: "BonusRecipe", id: 7 },
  { type: "Mystery", id: 7 },
  { type: "SlotTour", id: 7 },
  { type: "SpecialDealTicket", id: 7 },
  { type: "SomethingNewer", id: 7 },
  { type: "BonusRecipe", id: 8 },
];

const claim = (ids: { bonusRecipeId?: number; mysteryId?: number }) =>
  bonusClaimSuccess({ bonusId: 7, bonusType: "recipe", user: {}, ...ids });

// "SomethingNewer" goes with a claimed recipe or mystery, since either may be meant by it, but not
// with a slot tour, whose type must match exactly.
it.each([
  ["a claimed recipe bonus", claim({ bonusRecipeId: 7 }), ["BonusRecipe 7", "SomethingNewer 7"]],
  ["a claimed mystery bonus", claim({ mysteryId: 7 }), ["Mystery 7", "SomethingNewer 7"]],
  ["another claimed bonus", claim({}), []],
  [
    "a started slot tour",
    slotToursCurrentFetchReceive({
      slotTour: { id: 1, slotTourId: 7, expiresAt: "", currentBonusAmount: 0, goals: [] },
    }),
    ["SlotTour 7"],
  ],
])("%s uses up its own vouchers and no others", (_, action, used) => {
  // The index becomes the voucher's id, which keeps the entries apart in the map and in the order
  // that the expected lists follow.
  const vouchers = targets.map(
    (target, id): UserVoucherRecord => ({ id, state: "SEEN", voucherId: id, expiresAt: 0, target }),
  );
  const received = vouchers.map((voucher) => userVoucherReceive({ voucher }));
  const { entities } = vouchersReducer(received.reduce(vouchersReducer, undefined), action);
  expect(
    [...entities.values()]
      .filter(({ state }) => state === "USED")
      .map(({ target }) => `${target.type} ${target.id}`),
  ).toEqual(used);
});
