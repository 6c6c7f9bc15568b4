/*
 * Brings the reminders held by the phone into line with the state. The plan is worked out anew
 * each time, and each channel is then set, cancelled or left alone.
 */
import type { AppThunk } from "#core/store/root-state.ts";
import { DailyReminder } from "./daily-reminder.ts";
import { LocalNotifications } from "./local-notifications.ts";
import { planReminders } from "./reminder-plan.ts";
import type { Reminder, ReminderChannel } from "./reminder-records.ts";

/** Whenever something has changed that the phone may remind of. However often that is, a channel has one reminder. */
const update = (): AppThunk => (_, getState) => {
  const plan = Object.entries(planReminders(getState())) as [ReminderChannel, Reminder | null | undefined][];
  for (const [channel, reminder] of plan) {
    if (reminder) LocalNotifications.addLocalNotification(channel, reminder);
    else if (reminder === null) LocalNotifications.cancelLocalNotificationChannel(channel);
  }
};

const updateAfterClaimedDailyBonus =
  (loginStreak: number): AppThunk =>
  (dispatch) => {
    // Date and streak are both stored before the update, because the plan takes the time from one
    // and the icon from the other.
    DailyReminder.storeDailyBonusExpirationDate();
    DailyReminder.storeDailyBonusStreak(loginStreak);
    dispatch(update());
  };

export const Reminders = { update, updateAfterClaimedDailyBonus };
