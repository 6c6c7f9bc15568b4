/** What happens to the app on its device. */
import { createAction } from "@reduxjs/toolkit";
import type { DisplayRecord, SystemPropertiesRecord } from "./system-records.ts";

export const systemPropertiesReceive = createAction<{ properties: SystemPropertiesRecord }>(
  "SYSTEM_PROPERTIES_RECEIVE",
);
export const systemUpdateScreenSize = createAction<{ properties: DisplayRecord }>(
  "SYSTEM_UPDATE_SCREEN_SIZE",
);
export const systemUpdateScreenOrientation = createAction<{ screenOrientation: string }>(
  "SYSTEM_UPDATE_SCREEN_ORIENTATION",
);

export const deviceLocaleReceive = createAction<{ deviceLocale: string }>("SYSTEM_DEVICE_LOCALE_RECEIVE");
export const changeLocale = createAction<{ locale: string }>("CHANGE_LOCALE");
export const userDeviceSecretReceive = createAction<{ userDeviceSecret: string }>(
  "SYSTEM_USER_DEVICE_SECRET_RECEIVE",
);

export const systemIsOnline = createAction("SYSTEM_IS_ONLINE");
export const systemIsOffline = createAction("SYSTEM_IS_OFFLINE");
/** What the app had asked for when the network went. */
export const systemAnswersLost = createAction("SYSTEM_ANSWERS_LOST");

export const systemAppPause = createAction<{ pausedAt: number; preventDefaultAppResumeBehaviour: boolean }>(
  "SYSTEM_APP_PAUSE",
);
export const systemAppResumeStart = createAction<{ resumedAt: number }>("SYSTEM_APP_RESUME_START");
export const systemAppResumeSuccess = createAction("SYSTEM_APP_RESUME_SUCCESS");
export const systemAppResumeError = createAction<{ error: unknown }>("SYSTEM_APP_RESUME_ERROR");
export const systemAppDestroy = createAction("SYSTEM_APP_DESTROY");

/** The app opens a window of the device itself (a sign-in, a store): the pause that follows is none. */
export const preventDefaultAppResume = createAction("SYSTEM_APP_RESUME_PREVENT_DEFAULT");
export const resetPreventDefaultAppResume = createAction("SYSTEM_APP_RESUME_RESET_PREVENT_DEFAULT");

/** There is a newer app, or the player asks for something that only a newer one can do. */
export const updateRecommended = createAction("UPDATE_RECOMMENDED");
