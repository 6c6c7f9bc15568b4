/** The promotions that run now. */
import { createSelector } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import { AvailabilitySelectors } from "#shop/availabilities/availability-selectors.ts";
import type { BonusPromotionRecord } from "../promotion-records.ts";
import { selectBonusPromotionsById } from "./bonus-promotions-state.ts";

/**
 * The end isn't part of the promotion's own record; it comes from the availability.
 */
export interface CurrentBonusPromotion extends BonusPromotionRecord {
  endingAt: string;
}

/** At most one for each type of bonus, the one that matters most to the server first. */
const currentBonusPromotionsByType = createSelector(
  [selectBonusPromotionsById, AvailabilitySelectors.selectActiveBonusPromotionAvailabilitiesById],
  (promotions, availabilities) => {
    const current = [...promotions.values()]
      .flatMap((promotion): CurrentBonusPromotion[] => {
        // Without an active availability the promotion gives an empty list, which flatMap drops.
        const availability = availabilities.get(promotion.id);
        return availability ? [{ ...promotion, endingAt: availability.endingAt }] : [];
      })
      .sort((one, other) => other.priority - one.priority);
    const byType = new Map<string, CurrentBonusPromotion>();
    // The list is sorted by falling priority, so the first of a type wins and later ones are
    // passed over. The map keeps that order: timed 1, level_up 2 and timed 3 become timed 3,
    // level_up 2.
    for (const promotion of current) {
      if (!byType.has(promotion.bonusType)) byType.set(promotion.bonusType, promotion);
    }
    return byType;
  },
);

/**
 * Gives the same array as long as the map is the same. Effects that depend on it would otherwise
 * run after each render.
 */
const getCurrentBonusPromotionsByTypeIds = createSelector([currentBonusPromotionsByType], (promotions) =>
  [...promotions.values()].map(({ id }) => id),
);

/**
 * Undefined if no promotion for that bonus runs now.
 */
const currentBonusPromotionOfType = (bonusType: string) => (state: RootState) =>
  currentBonusPromotionsByType(state).get(bonusType);

export const BonusPromotionSelectors = {
  currentBonusPromotionsByType,
  getCurrentBonusPromotionsByTypeIds,
  currentBonusPromotionOfType,
};
