/*
 * Finds the stored promotion for a type of bonus through a map that is rebuilt only when the
 * promotions change; of two with the same type, the later one wins.
 */
import { createSelector } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";

/** At most one for each type of bonus. */
const currentBonusPromotionsByType = createSelector(
  [(state: RootState) => state.get("bonusPromotions").entities],
  (promotions) => new Map([...promotions.values()].map((promotion) => [promotion.bonusType, promotion])),
);

const currentBonusPromotionOfType = (bonusType: string) => (state: RootState) =>
  currentBonusPromotionsByType(state).get(bonusType);

export const BonusPromotionSelectors = { currentBonusPromotionOfType };
