import type { AppThunk } from "#core/store/root-state.ts";
import { withinDeviceWindow } from "#core/system/device-window-thunks.ts";
import { NotificationPermission } from "./notification-permission.ts";

/** Gives whether the app may. Only the first time is there a question, and it lies over the app. */
export const requestNotificationPermission = (): AppThunk<Promise<boolean>> => async (dispatch) =>
  (await NotificationPermission.hasPermission()) ||
  dispatch(withinDeviceWindow(NotificationPermission.requestNotificationPermission));
