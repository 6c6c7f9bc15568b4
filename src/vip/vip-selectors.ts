/** Where the player stands among the VIPs. */
import { createSelector } from "@reduxjs/toolkit";
import { getServerDate } from "#core/api/server-clock.ts";
import type { RootState } from "#core/store/root-state.ts";
import { readServerDate } from "#core/time/server-dates.ts";
import type { VipStatusKey } from "#profile/player-records.ts";
import { selectCurrentStatus } from "./vip-state.ts";

const selectLevels = (state: RootState) => state.get("vip").get("levels");

/** The lowest one stands for no VIP level. */
const selectSortedLevels = createSelector([selectLevels], (levels) =>
  levels.toList().sortBy(({ priority }) => priority),
);

const selectCurrentLevel = (state: RootState) => selectLevels(state).get(selectCurrentStatus(state));

/** Nothing for a player who has reached the highest one. */
const nextLevel = (state: RootState) => {
  const status = state.get("vip").get("status");
  if (!status) return selectSortedLevels(state).get(1);
  return status.nextVipLevelKey && selectLevels(state).get(status.nextVipLevelKey);
};

const isVip = (state: RootState) => {
  const lowestLevel = selectSortedLevels(state).first();
  return lowestLevel !== undefined && lowestLevel.key !== selectCurrentStatus(state);
};

/** Until then a VIP looks like anybody else. */
const isStatusKnown = (state: RootState) =>
  !selectLevels(state).isEmpty() && state.get("vip").get("status") !== undefined;

const isInLastLevel = (state: RootState) => {
  const level = selectCurrentLevel(state);
  return level !== undefined && level === selectSortedLevels(state).last();
};

/** The lowest level of a VIP. */
const isInFirstLevel = (state: RootState) => {
  const level = selectCurrentLevel(state);
  return level !== undefined && level === selectSortedLevels(state).get(1);
};

/** How high a status stands; nothing for one that has no level here. */
const placeOf = (state: RootState, status: VipStatusKey) => {
  const place = selectSortedLevels(state).findIndex(({ key }) => key === status);
  return place < 0 ? undefined : place;
};

/** The status that the player falls back to. */
const previousStatus = (state: RootState) => {
  const place = placeOf(state, selectCurrentStatus(state));
  return place ? selectSortedLevels(state).get(place - 1)?.key : undefined;
};

/** How many levels the player has risen since that status; less than none after a fall. */
const levelsGainedSince = (state: RootState, status: VipStatusKey) => {
  const [before, now] = [placeOf(state, status), placeOf(state, selectCurrentStatus(state))];
  return before === undefined || now === undefined ? 0 : now - before;
};

/** So many days before the level ends; nothing for a level without an end. */
const daysBeforeDowngrade = (state: RootState, days: number) => {
  const { nextDowngradeAt } = state.get("vip").get("status") ?? {};
  if (!nextDowngradeAt) return undefined;
  const date = readServerDate(nextDowngradeAt);
  date.setDate(date.getDate() - days);
  return date;
};

/** The last whole day of the current level, and today when there is none left. */
const endOfVipDate = (state: RootState) => {
  const end = daysBeforeDowngrade(state, 1);
  return end && end.getTime() < getServerDate() ? daysBeforeDowngrade(state, 0) : end;
};

/** The status that brings the first monthly bonus. */
const firstLevelWithCashback = (state: RootState) =>
  selectSortedLevels(state).find(({ cashBackPercent }) => cashBackPercent > 0)?.key;

/** VIP points. Nothing for a player who has reached the highest level. */
const pointsUntilLevelUp = (state: RootState) => {
  const { pointsNeeded, nextVipLevelKey } = state.get("vip").get("status") ?? {};
  if (pointsNeeded === undefined) return 1;
  return nextVipLevelKey ? pointsNeeded : undefined;
};

/** The levels that can still be left upwards, each with the points at which that happens, counted from the current one. */
const totalPointsForLevelUps = createSelector([selectSortedLevels, selectCurrentStatus], (levels, status) => {
  let totalPoints = 0;
  return levels
    .skipUntil(({ key }) => key === status)
    .butLast()
    .toArray()
    .map(({ key, points }) => {
      totalPoints += points;
      return { key, totalPoints };
    });
});

/** Where so many more VIP points would take the player. */
const determineVipPointsStyleCSS = (state: RootState, extraPoints: number) => {
  if (!selectCurrentLevel(state)) return selectCurrentStatus(state);
  const total = (state.get("vip").get("status")?.points ?? 0) + extraPoints;
  const reached = totalPointsForLevelUps(state).find(({ totalPoints }) => total < totalPoints);
  return reached?.key ?? selectSortedLevels(state).last()?.key ?? selectCurrentStatus(state);
};

/** The player's VIP level opens every game. */
const canPlayAllSlots = (state: RootState) => selectCurrentLevel(state)?.freeGames ?? false;

export const VipSelectors = {
  selectSortedLevels,
  selectCurrentLevel,
  nextLevel,
  isVip,
  isStatusKnown,
  isInFirstLevel,
  isInLastLevel,
  previousStatus,
  levelsGainedSince,
  endOfVipDate,
  firstLevelWithCashback,
  pointsUntilLevelUp,
  determineVipPointsStyleCSS,
  canPlayAllSlots,
};
