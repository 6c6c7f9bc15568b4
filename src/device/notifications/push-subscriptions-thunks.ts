/** Messages of the server that the player can have or do without. It hears of a burst of changes once. */
import { ApiClient } from "#core/api/api-client.ts";
import { SUBSCRIPTION_SERVER_UPDATE_DELAY_MS } from "#core/constants.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { NamedTimers } from "#core/time/named-timers.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { NotificationChannel } from "./notification-channels.ts";
import {
  notificationsPushSubscribe,
  notificationsPushUnsubscribe,
  notificationsPushUpdateOnServerError,
  notificationsPushUpdateOnServerSuccess,
} from "./notifications-actions.ts";
import { selectPushSubscriptions } from "./notifications-state.ts";
import { requestNotificationPermission } from "./permission-question-thunks.ts";
import { Reminders } from "./reminders-thunks.ts";

/** Without the player's leave nothing changes. Turning a channel off needs none. */
const toggleSubscription =
  (channel: NotificationChannel): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // Read before the question, so that the answer is used for what the player meant when
    // toggling.
    const isSubscribed = selectPushSubscriptions(getState()).has(channel);
    if (!isSubscribed && !(await dispatch(requestNotificationPermission()))) return;
    // Read after the question, as the set may have changed while it was open, and before the
    // dispatch, so that it lacks this change. It is what `updateOnServer` goes back to on failure.
    const before = selectPushSubscriptions(getState()).toArray();
    dispatch((isSubscribed ? notificationsPushUnsubscribe : notificationsPushSubscribe)({ channel }));
    // The device reminds of some offers by itself.
    if (channel === "marketing") dispatch(Reminders.update());
    NamedTimers.postponeTimer(
      "NOTIFICATIONS_PUSH_UPDATE_ON_SERVER",
      SUBSCRIPTION_SERVER_UPDATE_DELAY_MS,
      updateOnServer(before),
    );
  };

const subscribeAll = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  for (const channel of ["community", "marketing"] as const)
    if (!selectPushSubscriptions(getState()).has(channel)) await dispatch(toggleSubscription(channel));
};

/** Rejects when the server hasn't heard it. */
const tellServer =
  (before: readonly string[]): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // This very set is kept for the comparison after the request.
    const channels = selectPushSubscriptions(getState());
    const { userDeviceSecret } = selectSystem(getState());
    // `clear().union(before)` makes a set of the old list, so that order doesn't matter. If
    // `before` is `["marketing"]` and the permission is then lost, the set is empty, differs, and
    // an empty list is sent. If `before` was empty too, there is no request.
    if (!userDeviceSecret || channels.equals(channels.clear().union(before))) return;
    const { userDevice } = await ApiClient.setPushNotifications(userDeviceSecret, channels.toArray());
    // What the player has changed meanwhile is on its way.
    if (selectPushSubscriptions(getState()) === channels)
      dispatch(notificationsPushUpdateOnServerSuccess({ userDevice }));
  };

const updateOnServer =
  (before: readonly string[]): AppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      await dispatch(tellServer(before));
    } catch {
      // When a newer update takes over, neither the rollback nor the popup may follow, or the
      // player's latest choice would be undone. It is given the same `before`, since this request
      // has failed.
      if (NamedTimers.leaveToNewer("NOTIFICATIONS_PUSH_UPDATE_ON_SERVER", updateOnServer(before))) return;
      // The rollback comes before `Reminders.update()`, because the plan reads from the state
      // whether marketing is wanted.
      dispatch(notificationsPushUpdateOnServerError({ channels: before }));
      dispatch(Reminders.update());
      dispatch(UiActions.showPopup("unexpected-error"));
    }
  };

export const PushSubscriptions = { toggleSubscription, subscribeAll, tellServer, updateOnServer };
