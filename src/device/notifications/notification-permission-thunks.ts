import type { AppThunk } from "#core/store/root-state.ts";
import { LocalNotifications } from "./local-notifications.ts";
import { LocalNotificationSubscriptions } from "./local-subscriptions-thunks.ts";
import { notificationsPermissionDenied, notificationsPermissionRemoved } from "./notifications-actions.ts";
import { selectPushSubscriptions } from "./notifications-state.ts";
import { requestNotificationPermission } from "./permission-question-thunks.ts";
import { PushSubscriptions } from "./push-subscriptions-thunks.ts";

/** What can't be shown shall not be planned or sent either, nor look as if it were. */
const endSubscriptions =
  (
    action: ReturnType<typeof notificationsPermissionDenied | typeof notificationsPermissionRemoved>,
  ): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    const before = selectPushSubscriptions(getState()).toArray();
    dispatch(action);
    LocalNotifications.cancelAllLocalNotifications();
    // A server that hasn't heard it brings the channels back with the next login, and the check after that ends them.
    return dispatch(PushSubscriptions.tellServer(before)).catch(() => {});
  };

/** Asks once for all. */
const subscribeAllNotifications = (): AppThunk<Promise<void>> => async (dispatch) => {
  if (!(await dispatch(requestNotificationPermission()))) return;
  await dispatch(PushSubscriptions.subscribeAll());
  await dispatch(LocalNotificationSubscriptions.subscribeAllBonus());
};

export const NotificationPermissionThunks = {
  subscribeAllNotifications,
  notificationPermissionDenied: () => endSubscriptions(notificationsPermissionDenied()),
  notificationPermissionRemoved: () => endSubscriptions(notificationsPermissionRemoved()),
};
