/*
 * Chooses the text of the reminder bar. The flag in the VIP state and the seconds until the
 * downgrade decide between the deadline for a purchase and the monthly bonus. The seconds come
 * from a running countdown on the last day, and from the date in the status before that.
 */
import { useEffect, useState } from "react";
import { calculateSecondsUntil } from "#core/api/server-clock.ts";
import { t } from "#core/i18n/i18n.ts";
import { getTitleForVipStatus } from "#core/i18n/text-builders.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { CountdownRegistry } from "#core/time/countdown-registry.ts";
import { SECONDS_PER_DAY } from "#core/time/time-constants.ts";
import { calculateDaysFromSeconds } from "#core/time/time-units.ts";
import { CreditsWithCoin } from "#ui-kit/amounts/credits-with-coin.tsx";
import { CountdownView } from "#ui-kit/status/countdown-view.tsx";
import { VipSelectors } from "../vip-selectors.ts";
import { selectCurrentStatus } from "../vip-state.ts";

/** The end of the status if it is near, else the monthly bonus or the way to one. */
export function ReminderText() {
  const isAboutToExpire = useAppSelector((state) => state.get("vip").get("isAboutToExpire"));
  const secondsLeft = useSecondsUntilDowngrade();
  // The flag alone isn't enough: without a date, or once the time is up, the seconds are 0 and the
  // bonus is shown instead.
  return isAboutToExpire && secondsLeft > 0 ? (
    <PurchaseDeadline secondsLeft={secondsLeft} />
  ) : (
    <NextMonthlyBonus />
  );
}

/** Whoever has more than a day left needn't see each second pass. */
function useSecondsUntilDowngrade() {
  const nextDowngradeAt = useAppSelector((state) => state.get("vip").get("status")?.nextDowngradeAt);
  // Undefined as long as no tick has come or more than a day is left.
  const [secondsToday, setSecondsToday] = useState<number>();
  useEffect(() => {
    // Above 86,400 seconds each tick sets undefined again, and React doesn't render anew for an
    // equal state. From there on down, each tick brings a new number.
    const follow = (seconds: number) => setSecondsToday(seconds <= SECONDS_PER_DAY ? seconds : undefined);
    CountdownRegistry.onUpdate("VIP_DOWNGRADE", follow);
    return () => CountdownRegistry.offUpdate("VIP_DOWNGRADE", follow);
  }, []);
  // A countdown that has reached 0 must stay 0, so this tests for undefined and not for a falsy
  // value.
  return secondsToday ?? (nextDowngradeAt ? calculateSecondsUntil(nextDowngradeAt) : 0);
}

function PurchaseDeadline({ secondsLeft }: { secondsLeft: number }) {
  const vipCurrentTitle = getTitleForVipStatus(useAppSelector(selectCurrentStatus));
  // Exactly one day left still goes to the text with days. Five hours left show as 05:00:00.
  if (secondsLeft < SECONDS_PER_DAY) {
    return (
      <>
        {t("overlays.profile.vip.reminder.noPurchase.lastDay", { vipCurrentTitle })}{" "}
        <CountdownView secondsRemaining={secondsLeft} />
      </>
    );
  }
  // The text speaks of several days.
  const days = Math.max(2, calculateDaysFromSeconds(secondsLeft));
  // With 3 days and 5 hours left this says 3 days, and with exactly one day it says 2.
  return t("overlays.profile.vip.reminder.noPurchase", { vipCurrentTitle, days });
}

/**
 * The cases go from the least to the most: a level without cash back points to the first level
 * that has it, a level with cash back but no bonus date names the percentage, and a date brings
 * the credits of the next bonus.
 */
function NextMonthlyBonus() {
  const percentage = useAppSelector(VipSelectors.selectCurrentLevel)?.cashBackPercent ?? 0;
  const firstLevelWithBonus = useAppSelector(VipSelectors.firstLevelWithCashback);
  const { nextBonusAvailableAt, nextBonusCredits = 0 } =
    useAppSelector((state) => state.get("vip").get("status")) ?? {};
  // Also true while the level isn't known. If no level has cash back, nothing is rendered.
  if (!percentage) {
    return (
      firstLevelWithBonus &&
      t("overlays.profile.vip.reminder.noMonthlyBonusBenefit", {
        vipNextTitle: getTitleForVipStatus(firstLevelWithBonus),
      })
    );
  }
  if (!nextBonusAvailableAt) return t("overlays.profile.vip.reminder.noMonthlyBonus", { percentage });
  return (
    <>
      {t("overlays.profile.vip.reminder.nextBonus")}{" "}
      <CreditsWithCoin credits={nextBonusCredits} styleCSS="xs-coin" />
    </>
  );
}
