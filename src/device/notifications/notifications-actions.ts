/*
 * Defines the Redux actions by which the player's subscriptions change, for reminders of the
 * device and for messages of the server. The reducer turns each into a new set of channels, and
 * the storage writes the local set when the player or a lost permission has changed it.
 */
import { createAction } from "@reduxjs/toolkit";
import type { UserDeviceRecord } from "#profile/player-records.ts";
import type { LocalChannel, NotificationChannel } from "./notification-channels.ts";

/**
 * Plain strings, because the list comes from storage, where only its shape is checked.
 */
export const notificationsLocalRestore = createAction<{ subscriptions: readonly string[] }>(
  "NOTIFICATIONS_LOCAL_RESTORE",
);
export const notificationsLocalSubscribe = createAction<{ channel: LocalChannel }>(
  "NOTIFICATIONS_LOCAL_SUBSCRIBE",
);
export const notificationsLocalUnsubscribe = createAction<{ channel: LocalChannel }>(
  "NOTIFICATIONS_LOCAL_UNSUBSCRIBE",
);

export const notificationsPushSubscribe = createAction<{ channel: NotificationChannel }>(
  "NOTIFICATIONS_PUSH_SUBSCRIBE",
);
export const notificationsPushUnsubscribe = createAction<{ channel: NotificationChannel }>(
  "NOTIFICATIONS_PUSH_UNSUBSCRIBE",
);
export const notificationsPushUpdateOnServerSuccess = createAction<{ userDevice: UserDeviceRecord }>(
  "NOTIFICATIONS_PUSH_UPDATE_ON_SERVER_SUCCESS",
);
/**
 * `channels` is the list from before the failed change, and replaces what is there now.
 */
export const notificationsPushUpdateOnServerError = createAction<{ channels: readonly string[] }>(
  "NOTIFICATIONS_PUSH_UPDATE_ON_SERVER_ERROR",
);

/** The player has just said no. */
export const notificationsPermissionDenied = createAction("NOTIFICATIONS_PERMISSION_DENIED");
/** The player has taken the permission back in the device's settings. */
export const notificationsPermissionRemoved = createAction("NOTIFICATIONS_PERMISSION_REMOVED");
