/*
 * Finds the games to show as on sale in two memoized steps: active availabilities are matched with
 * the discounts in the store, then narrowed to games whose minimum level is above the player's.
 * Each result stays the same array until one of its inputs changes.
 */
import { createSelector } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import { selectGameListEntries } from "#lobby/state/game-state.ts";
import { selectCurrentUserLevel } from "#profile/current-user-state.ts";
import { AvailabilitySelectors } from "./availability-selectors.ts";

/**
 * An availability whose discount isn't in the store yields an empty list, which flatMap drops.
 */
const activeGameDiscounts = createSelector(
  [
    (state: RootState) => state.get("shop").get("games").gameDiscounts,
    AvailabilitySelectors.selectActiveGameDiscountAvailabilities,
  ],
  (discounts, availabilities) => availabilities.flatMap(({ targetId }) => discounts.get(targetId) ?? []),
);

/** Games that the player could buy cheaper than usual, and whose level is still ahead. */
export const gameIdsOnSale = createSelector(
  [activeGameDiscounts, selectGameListEntries, selectCurrentUserLevel],
  (discounts, listEntries, levelId) =>
    discounts
      .map(({ gameId }) => gameId)
      .filter((gameId) => (listEntries[gameId]?.minLevelId ?? 0) > levelId),
);
