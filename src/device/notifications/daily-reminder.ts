/** When the next daily bonus is worth a reminder: at the hour at which the player has come for the last one. */
import { calculateSecondsUntil } from "#core/api/server-clock.ts";
import { LocalStore, storedKey } from "#core/storage/local-store.ts";
import { isNumber } from "#core/utils/shapes.ts";

const NOTIFICATIONS_LOCAL_DAILY_BONUS_EXPIRATION_DATE = storedKey(
  "NOTIFICATIONS_LOCAL_DAILY_BONUS_EXPIRATION_DATE",
  isNumber,
);
const DAILY_BONUS_STREAK = storedKey("DAILY_BONUS_STREAK", isNumber);

export const DailyReminder = {
  /** Tomorrow at the same time by the player's clock, whether the day has 23 hours or 25. */
  storeDailyBonusExpirationDate() {
    const tomorrow = new Date();
    tomorrow.setDate(tomorrow.getDate() + 1);
    LocalStore.setNumber(NOTIFICATIONS_LOCAL_DAILY_BONUS_EXPIRATION_DATE, tomorrow.getTime());
  },
  /** Until then there is none: the player has today's already, maybe from another phone. */
  postponeDailyBonusExpirationDate(nextDailyBonusAt: string) {
    const date = DailyReminder.getDailyBonusExpirationDate();
    const dayBegins = Date.now() + calculateSecondsUntil(nextDailyBonusAt) * 1000;
    if (!date.getTime() || date.getTime() >= dayBegins) return;
    while (date.getTime() < dayBegins) date.setDate(date.getDate() + 1);
    LocalStore.setNumber(NOTIFICATIONS_LOCAL_DAILY_BONUS_EXPIRATION_DATE, date.getTime());
  },
  getDailyBonusExpirationDate: () =>
    new Date(LocalStore.getNumber(NOTIFICATIONS_LOCAL_DAILY_BONUS_EXPIRATION_DATE, 0)),

  /** The next bonus is for one day more in a row. */
  storeDailyBonusStreak: (loginStreak: number) => LocalStore.setNumber(DAILY_BONUS_STREAK, loginStreak + 1),
  getDailyBonusStreak: () => LocalStore.getNumber(DAILY_BONUS_STREAK, 1),
};
