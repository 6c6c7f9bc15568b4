import { createSelector } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";

/** At most one for each type of bonus: the one that the server puts first. */
const currentBonusPromotionsByType = createSelector(
  [(state: RootState) => state.get("bonusPromotions").entities],
  (promotions) => {
    const fromLastToFirst = [...promotions.values()].sort((one, other) => one.priority - other.priority);
    return new Map(fromLastToFirst.map((promotion) => [promotion.bonusType, promotion]));
  },
);

const currentBonusPromotionOfType = (bonusType: string) => (state: RootState) =>
  currentBonusPromotionsByType(state).get(bonusType);

export const BonusPromotionSelectors = { currentBonusPromotionsByType, currentBonusPromotionOfType };
