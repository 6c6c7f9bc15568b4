/*
 * Draws a small sign for a promotion of the timed bonus. More credits need a styled box alone,
 * while a shorter wait is worked out from the interval of the player's VIP level and shown beside
 * the old one, which is struck through.
 */
import { formatMinutesToHours } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { VipSelectors } from "#vip/vip-selectors.ts";
import { BonusCalculations } from "../bonus-calculations.ts";
import { type BonusPromotionRecord, BonusPromotionType } from "../promotion-records.ts";
import classes from "./timed-bonus-promotion.module.css";

/** What the current promotion makes better: the wait, or the credits. */
export function TimedBonusPromotion({
  promotion: { type, percentage },
}: {
  promotion: BonusPromotionRecord;
}) {
  const minutes = useAppSelector(VipSelectors.selectCurrentLevel)?.timedBonusIntervalMinutes;
  if (type === BonusPromotionType.CREDITS) return <div className={classes.credits} />;
  // Other promotion types draw nothing, and neither does an interval that is missing or 0, as
  // there would be no wait to compare.
  if (type !== BonusPromotionType.INTERVAL_REDUCTION || !minutes) return null;
  const describe = (interval: number) =>
    t("overlays.events.timed.hours.reduction", { hours: formatMinutesToHours(interval) });
  return (
    <div className={classes.stopwatch}>
      <div />
      <s>{describe(minutes)}</s>
      <span>{describe(BonusCalculations.calculateReductionMinutes(minutes, percentage))}</span>
    </div>
  );
}
