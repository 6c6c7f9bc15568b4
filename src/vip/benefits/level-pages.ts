/** The VIP levels as the benefits table shows them: so many side by side. */
import { createSelector } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import { VipSelectors } from "../vip-selectors.ts";
import { selectCurrentStatus } from "../vip-state.ts";

const LEVELS_PER_PAGE = 4;

export const pagedVipLevelInformation = createSelector([VipSelectors.selectSortedLevels], (levels) =>
  Array.from({ length: Math.ceil(levels.size / LEVELS_PER_PAGE) }, (_, page) =>
    levels.slice(page * LEVELS_PER_PAGE, (page + 1) * LEVELS_PER_PAGE).toArray(),
  ),
);

/** -1 for a status that has no level here. */
export const pageOfCurrentStatus = (state: RootState) => {
  const status = selectCurrentStatus(state);
  return pagedVipLevelInformation(state).findIndex((levels) => levels.some(({ key }) => key === status));
};
