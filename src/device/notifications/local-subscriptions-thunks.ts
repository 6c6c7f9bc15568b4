/** Reminders that the player can have or do without, by channel. */
import type { AppThunk } from "#core/store/root-state.ts";
import { DailyReminder } from "./daily-reminder.ts";
import type { LocalChannel } from "./notification-channels.ts";
import { notificationsLocalSubscribe, notificationsLocalUnsubscribe } from "./notifications-actions.ts";
import { selectLocalSubscriptions } from "./notifications-state.ts";
import { requestNotificationPermission } from "./permission-question-thunks.ts";
import { Reminders } from "./reminders-thunks.ts";

/** Without the player's leave nothing changes. Turning a channel off needs none. */
const toggleSubscription =
  (channel: LocalChannel): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // Read at the moment of the call, so one thunk works both ways: on becomes off, off becomes
    // on.
    if (selectLocalSubscriptions(getState()).has(channel)) {
      dispatch(notificationsLocalUnsubscribe({ channel }));
    } else {
      if (!(await dispatch(requestNotificationPermission()))) return;
      dispatch(notificationsLocalSubscribe({ channel }));
      // The plan takes the time of the daily reminder from `DailyReminder`, so the date has to be
      // stored before `Reminders.update()` below reads it.
      if (channel === "dailyBonus") DailyReminder.storeDailyBonusExpirationDate();
    }
    dispatch(Reminders.update());
  };

const subscribeAllBonus = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  // A channel that is on already is skipped, since toggling would switch it off. The state is read
  // afresh for each, as the one before may have waited for the player's answer.
  for (const channel of ["dailyBonus", "timedBonus"] as const)
    if (!selectLocalSubscriptions(getState()).has(channel)) await dispatch(toggleSubscription(channel));
};

export const LocalNotificationSubscriptions = { toggleSubscription, subscribeAllBonus };
