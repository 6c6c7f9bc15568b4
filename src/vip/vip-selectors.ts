/** Where the player stands among the VIPs. */
import { createSelector } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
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

/** The player's VIP level opens every game. */
const canPlayAllSlots = (state: RootState) => selectCurrentLevel(state)?.freeGames ?? false;

export const VipSelectors = { selectSortedLevels, selectCurrentLevel, nextLevel, isVip, canPlayAllSlots };
