/*
 * Checks the popups that system, error and start actions open and close, with each case read as
 * screens before, action type, payload and screens after. Two contrasts matter for a change: a
 * pause with preventDefaultAppResumeBehaviour must open nothing, and a start error opens a popup
 * for APPLE_PROFILE_INVALID but none for MAINTENANCE.
 */
import { popup, testReactions } from "./reactions-fixture.ts";

testReactions({
  "the app and its network": [
    [[popup("error-game-connection"), popup("offline")], "SYSTEM_IS_ONLINE", undefined, []],
    [[], "SYSTEM_IS_OFFLINE", undefined, [popup("offline")]],
    [[], "SYSTEM_APP_PAUSE", { pausedAt: 1 }, [popup("app-resume-loading")]],
    [[], "SYSTEM_APP_PAUSE", { pausedAt: 1, preventDefaultAppResumeBehaviour: true }, []],
    [[popup("app-resume-loading")], "SYSTEM_APP_RESUME_SUCCESS", undefined, []],
    [[popup("app-resume-loading")], "SYSTEM_APP_RESUME_ERROR", {}, []],
    [[], "ERROR_MAINTENANCE", undefined, [popup("error-maintenance")]],
    [[], "ERROR_MULTIPLE_SESSIONS", undefined, [popup("error-multiple-sessions")]],
    [[], "ERROR_UNAUTHORIZED", undefined, [popup("error-unauthorized")]],
    [[], "ERROR_UNEXPECTED", undefined, [popup("error-unexpected-restart")]],
    [
      [],
      "bootup/error",
      { errorType: "APPLE_PROFILE_INVALID" },
      [popup("profile-connect", { type: "APPLE_PROFILE_INVALID" })],
    ],
    [[], "bootup/error", { errorType: "MAINTENANCE" }, []],
    [[], "UPDATE_RECOMMENDED", undefined, [popup("update-recommended")]],
    [[], "NOTIFICATIONS_PERMISSION_DENIED", undefined, [popup("notification-permission-denied")]],
  ],
});
