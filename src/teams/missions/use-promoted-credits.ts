import { BonusCalculations } from "#bonuses/bonus-calculations.ts";
import { BonusPromotionSelectors } from "#bonuses/events/bonus-promotion-selectors.ts";
import { useAppSelector } from "#core/store/hooks.ts";

/** What a mission's bonus is worth while there is a promotion; nothing without one. */
export function usePromotedCredits(credits: number) {
  const promotion = useAppSelector(BonusPromotionSelectors.currentBonusPromotionOfType("team_mission"));
  return promotion?.percentage
    ? BonusCalculations.calculateCredits(credits, promotion.percentage)
    : undefined;
}
