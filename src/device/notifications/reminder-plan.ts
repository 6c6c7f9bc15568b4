/** Decides what the phone will remind the player of while the app is closed, and when. */
import { BonusSelectors } from "#bonuses/bonus-selectors.ts";
import { selectSpinOff } from "#competitions/spin-off/spin-off-selectors.ts";
import { calculateSecondsUntil } from "#core/api/server-clock.ts";
import { VIP_DAYS_UNTIL_DOWNGRADE_WARNING } from "#core/constants.ts";
import { t } from "#core/i18n/i18n.ts";
import { selectUserBlockedErrorData } from "#core/start/bootup-state.ts";
import type { RootState } from "#core/store/root-state.ts";
import { SECONDS_PER_DAY, SECONDS_PER_HOUR, SECONDS_PER_MINUTE } from "#core/time/time-constants.ts";
import { randomBetween } from "#core/utils/random-utils.ts";
import { DailyReminder } from "./daily-reminder.ts";
import { LocalSubscriptionSelectors, PushSubscriptionSelectors } from "./notifications-state.ts";
import type { Reminder, ReminderPlan } from "./reminder-records.ts";

export function planReminders(state: RootState): ReminderPlan {
  const block = selectUserBlockedErrorData(state);
  const plan = (isWanted: boolean, find: (state: RootState) => Reminder | undefined) =>
    isWanted ? find(state) : null;
  const wantsOffers = !block && PushSubscriptionSelectors.subscribedMarketing(state);
  return {
    dailyBonus: plan(!block && LocalSubscriptionSelectors.subscribedDaily(state), remindOfDailyBonus),
    timedBonus: plan(!block && LocalSubscriptionSelectors.subscribedTimed(state), remindOfTimedBonus),
    // A block that was prolonged for good has no end any more.
    userUnblock:
      plan(!!block && LocalSubscriptionSelectors.subscribedUserUnblock(state), remindOfUnblock) ?? null,
    spinOff: plan(wantsOffers, remindOfSpinOff),
    vipBonus: plan(wantsOffers, remindOfVipBonus),
    vipDowngradeWarning: plan(wantsOffers, warnOfVipDowngrade),
  };
}

const FIRST_DECENT_HOUR = 8;

/** Wakes nobody: what falls into the night waits for the morning. Nothing is said of what has passed, or has no date. */
function remindAt(time: number, describe: (hour: number) => Omit<Reminder, "at">): Reminder | undefined {
  if (!(time > Date.now())) return undefined;
  const at = new Date(time);
  // Not all players shall come at once.
  if (at.getHours() < FIRST_DECENT_HOUR) at.setHours(FIRST_DECENT_HOUR, randomBetween(0, 180));
  return { at, ...describe(at.getHours()) };
}

/** The device's clock may be wrong, and it is the device that waits. */
const toDeviceTime = (date: string | number, secondsLater = 0) =>
  Date.now() + (calculateSecondsUntil(date) + secondsLater) * 1000;

const BIG_PICTURE = "res://local_push_big_image";

const remindOfDailyBonus = () =>
  remindAt(DailyReminder.getDailyBonusExpirationDate().getTime(), (hour) => ({
    title: t("push.dailyBonus.title"),
    text: t(`push.dailyBonus.${partOfDay(hour)}`),
    icon: `res://ic_notification_dailybonus_day${Math.min(5, DailyReminder.getDailyBonusStreak())}`,
    attachment: BIG_PICTURE,
  }));

const remindOfTimedBonus = (state: RootState) => {
  const bonus = BonusSelectors.timed(state);
  if (bonus?.claimState !== "UNCLAIMABLE") return undefined;
  return remindAt(bonus.claimableAtDeviceTime, (hour) => ({
    title: t("push.timedBonus.title"),
    text: t(`push.timedBonus.${partOfDay(hour)}`),
    icon: "res://ic_notification_timedbonus",
    attachment: BIG_PICTURE,
  }));
};

const partOfDay = (hour: number) => {
  if (hour < 11) return "morning";
  if (hour < 14) return "midday";
  if (hour < 18) return "afternoon";
  return hour < 21 ? "evening" : "night";
};

const remindOfUnblock = (state: RootState) =>
  remindAt(toDeviceTime(selectUserBlockedErrorData(state)?.blockedUntil ?? ""), () => ({
    title: t("block.unlock"),
    text: "",
    icon: "res://ic_notification_unblock",
  }));

/** A moment after it has begun, so that there is something to see. */
const remindOfSpinOff = (state: RootState) => {
  const spinOff = selectSpinOff(state);
  if (spinOff?.state !== "published" || calculateSecondsUntil(spinOff.startsAt) <= 0) return undefined;
  const begun = toDeviceTime(spinOff.startsAt, randomBetween(15, 30) * SECONDS_PER_MINUTE);
  const reminder = remindAt(begun, () => ({
    title: t("push.spinOff.reminder.headline"),
    text: t("push.spinOff.reminder.text"),
    icon: "res://ic_notification_spinoff",
    attachment: "res://spin_off",
  }));
  // In the morning it may be over.
  return reminder && reminder.at.getTime() < toDeviceTime(spinOff.endsAt) ? reminder : undefined;
};

const selectVipStatus = (state: RootState) => state.get("vip").get("status");

const remindOfVipBonus = (state: RootState) =>
  remindAt(
    toDeviceTime(selectVipStatus(state)?.nextBonusAvailableAt ?? "", randomBetween(8, 11) * SECONDS_PER_HOUR),
    () => ({
      title: t("overlays.shop.timedbonus.bonus"),
      text: t("lobby.tooltip.vip.monthlyBonus"),
      icon: "res://ic_notification_vip",
    }),
  );

/** Once in good time; who has heard that, once more on the last day. */
const warnOfVipDowngrade = (state: RootState) => {
  const end = selectVipStatus(state)?.nextDowngradeAt ?? "";
  const warnings = [VIP_DAYS_UNTIL_DOWNGRADE_WARNING, 1].map((days) =>
    toDeviceTime(end, -days * SECONDS_PER_DAY),
  );
  return remindAt(warnings.find((time) => time > Date.now()) ?? NaN, () => ({
    title: t("popups.openPurchaseOpen.attention"),
    text: t("lobby.tooltip.vip.warning.part1"),
    icon: "res://ic_notification_vip",
  }));
};
