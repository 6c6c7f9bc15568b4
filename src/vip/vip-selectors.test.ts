/*
 * Checks the VIP selectors against a real store: each case dispatches levels and a status, then
 * reads the result through a selector, so the reducer is tested along with it.
 */
import { expect, it } from "vitest";
import { createAppStore } from "#app/store/store.ts";
import type { VipStatusKey } from "#profile/player-records.ts";
import { vipLevelsReceive, vipStatusReceive } from "./vip-actions.ts";
import type { VipLevelRecord } from "./vip-records.ts";
import { VipSelectors } from "./vip-selectors.ts";

/**
 * The index serves as priority, so the order of this list is the order of the levels. The cast
 * hides that other fields are missing; the selectors tested here read just these three.
 */
const levels = (
  [
    ["none", 1],
    ["bronze", 100],
    ["silver", 400],
    ["gold", 0],
  ] as const
).map(([key, points], priority) => ({ key, points, priority }) as VipLevelRecord);

// Thresholds add up from the current level: for bronze they are 100 to leave it and 100 + 400 =
// 500 to leave silver. So 30 + 50 = 80 stays bronze, 30 + 70 = 100 is exactly enough for silver,
// and 630 passes both and ends at gold. Diamond has no level in the list and is returned as it is.
it.each<[VipStatusKey, points: number, extra: number, reached: VipStatusKey]>([
  ["none", 0, 20, "bronze"],
  ["bronze", 30, 50, "bronze"],
  ["bronze", 30, 70, "silver"],
  ["bronze", 30, 600, "gold"],
  ["gold", 30, 600, "gold"],
  ["diamond", 30, 600, "diamond"],
])("takes a %s player with %d VIP points and %d more to %s", (vipLevelKey, points, extra, reached) => {
  const { dispatch, getState } = createAppStore([]);
  dispatch(vipLevelsReceive({ levels }));
  dispatch(vipStatusReceive({ status: { vipLevelKey, points, nextDowngradeAt: "", nextBonusCredits: 0 } }));
  expect(VipSelectors.determineVipPointsStyleCSS(getState(), extra)).toBe(reached);
});

// "none" stands at place 0 with nothing below it, and "diamond" has no place at all; both give
// undefined.
it.each<[VipStatusKey, VipStatusKey | undefined]>([
  ["none", undefined],
  ["silver", "bronze"],
  ["diamond", undefined],
])("says where a %s status falls to: %s", (vipLevelKey, previous) => {
  const { dispatch, getState } = createAppStore([]);
  dispatch(vipLevelsReceive({ levels }));
  dispatch(vipStatusReceive({ status: { vipLevelKey, points: 0, nextBonusCredits: 0 } }));
  expect(VipSelectors.previousStatus(getState())).toBe(previous);
  // A fall or rise that nobody can measure isn't told as one.
  expect(VipSelectors.levelsGainedSince(getState(), "ruby")).toBe(0);
});

it("names the last whole day of a VIP status, and today once there is none left", () => {
  const { dispatch, getState } = createAppStore([]);
  const endWith = (nextDowngradeAt: Date) => {
    const status = { vipLevelKey: "bronze", points: 0, nextBonusCredits: 0 } as const;
    dispatch(vipStatusReceive({ status: { ...status, nextDowngradeAt: nextDowngradeAt.toISOString() } }));
    return VipSelectors.endOfVipDate(getState());
  };
  // Months count from zero: one day before 1 March 2099 is 28 February, as 2099 is no leap year.
  expect(endWith(new Date(2099, 2, 1, 12))).toEqual(new Date(2099, 1, 28, 12));
  // One day before this end is already past, so the selector falls back to the end itself.
  const soon = new Date(Date.now() + 60_000);
  expect(endWith(soon)).toEqual(soon);
});
