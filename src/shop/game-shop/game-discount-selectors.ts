/** Games that cost less than usual for a while. */
import { createSelector } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import { selectGameListEntries } from "#lobby/state/game-state.ts";
import { selectCurrentUserLevel } from "#profile/current-user-state.ts";
import { AvailabilitySelectors } from "../availabilities/availability-selectors.ts";

const selectGameDiscounts = (state: RootState) => state.get("shop").get("games").gameDiscounts;

/** Those that are known and open now. */
export const activeGameDiscounts = createSelector(
  [selectGameDiscounts, AvailabilitySelectors.selectActiveGameDiscountAvailabilities],
  (discounts, availabilities) => availabilities.flatMap(({ targetId }) => discounts.get(targetId) ?? []),
);

/** Those that have opened and still have to be asked for. */
export const notFetchedGameDiscounts = createSelector(
  [selectGameDiscounts, AvailabilitySelectors.selectActiveGameDiscountAvailabilities],
  (discounts, availabilities) => availabilities.filter(({ targetId }) => !discounts.has(targetId)),
);

/** Games that the player could buy cheaper than usual, and whose level is still ahead. */
export const gameIdsOnSale = createSelector(
  [activeGameDiscounts, selectGameListEntries, selectCurrentUserLevel],
  (discounts, listEntries, levelId) =>
    discounts
      .map(({ gameId }) => gameId)
      .filter((gameId) => (listEntries[gameId]?.minLevelId ?? 0) > levelId),
);
