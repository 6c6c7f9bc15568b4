/*
 * Connects timers, permission events and opened reminders with the store. Timers carry a thunk
 * that is dispatched when they fire, a lost permission ends the subscriptions, and a tap on a
 * reminder leads to the fitting overlay.
 */
import type { Wire } from "#core/store/root-state.ts";
import { NamedTimers } from "#core/time/named-timers.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { VipThunks } from "#vip/vip-thunks.ts";
import { LocalNotifications } from "./local-notifications.ts";
import { NotificationPermission } from "./notification-permission.ts";

/** The lobby can do without the code. */
export const wireNotifications: Wire = (dispatch) => {
  NamedTimers.on("NOTIFICATIONS_EMAIL_UPDATE_ON_SERVER", (update) => dispatch(update));
  NamedTimers.on("NOTIFICATIONS_PUSH_UPDATE_ON_SERVER", (update) => dispatch(update));

  // The thunks are loaded only when the event comes, which keeps them out of the first download.
  NotificationPermission.on("PERMISSION_DENIED", async () => {
    const { NotificationPermissionThunks } = await import("./notification-permission-thunks.ts");
    dispatch(NotificationPermissionThunks.notificationPermissionDenied());
  });
  NotificationPermission.on("PERMISSION_REMOVED", async () => {
    const { NotificationPermissionThunks } = await import("./notification-permission-thunks.ts");
    dispatch(NotificationPermissionThunks.notificationPermissionRemoved());
  });

  // Channels without a branch here, such as `dailyBonus`, open no overlay of their own.
  LocalNotifications.onOpened(async (channel) => {
    if (channel === "timedBonus") dispatch(UiActions.showOverlay("timed-bonus"));
    if (channel === "vipBonus" || channel === "vipDowngradeWarning") dispatch(VipThunks.showLoungeOverlay());
    if (channel !== "spinOff") return;
    const { SpinOffUi } = await import("#competitions/spin-off/spin-off-thunks.ts");
    dispatch(SpinOffUi.show());
  });
};
