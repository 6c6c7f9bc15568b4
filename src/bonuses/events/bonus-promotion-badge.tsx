/*
 * Shows what a promotion is worth, either as hours saved or as a percentage with a sign. Hours
 * need the interval of the player's VIP level, so the percentage also stands in when that isn't
 * known.
 */
import { formatMinutesToHours } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { VipSelectors } from "#vip/vip-selectors.ts";
import { BonusCalculations } from "../bonus-calculations.ts";
import { BonusPromotionType } from "../promotion-records.ts";
import classes from "./bonus-promotion-badge.module.css";

interface BonusPromotionBadgeProps {
  type: BonusPromotionType;
  percentage: number;
}

/** How much more the player gets, or how long the wait is now. */
export function BonusPromotionBadge({ type, percentage }: BonusPromotionBadgeProps) {
  // Undefined as long as there is no current level.
  const interval = useAppSelector(VipSelectors.selectCurrentLevel)?.timedBonusIntervalMinutes;
  // An interval of 0 counts as unknown, too: a share of it would say nothing.
  if (type !== BonusPromotionType.CREDITS && interval) {
    const minutes = BonusCalculations.calculateReductionMinutes(interval, percentage);
    const hours = formatMinutesToHours(minutes);
    return (
      <div className={classes["badge-hours"]}>{t("overlays.events.timed.hours.reduction", { hours })}</div>
    );
  }
  // With 50 this reads +50% for credits, and −50% for a shorter wait without a known interval.
  return (
    <div className={classes.badge}>
      <small>{type === BonusPromotionType.CREDITS ? "+" : "−"}</small>
      {percentage}
      <small>%</small>
    </div>
  );
}
