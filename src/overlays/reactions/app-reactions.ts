/** The app, its network and its errors. */
import {
  errorMaintenance,
  errorMultipleSessions,
  errorUnauthorized,
  errorUnexpected,
} from "#core/errors/error-actions.ts";
import { BootupSlice } from "#core/start/bootup-state.ts";
import {
  systemAppPause,
  systemAppResumeError,
  systemAppResumeSuccess,
  systemIsOffline,
  systemIsOnline,
  updateRecommended,
} from "#core/system/system-actions.ts";
import { notificationsPermissionDenied } from "#device/notifications/notifications-actions.ts";
import { dropPopups, hidePopup, showPopup } from "../ui-stacks.ts";
import { type Reactions, setField } from "./reactions.ts";

export const reactToApp: Reactions = (on) => {
  // Being online again ends both kinds of lost connection: the general offline popup and the one
  // that the game reactions open when the wrapper disconnects.
  on(systemIsOnline, () => [hidePopup("error-game-connection"), hidePopup("offline")]);
  on(systemIsOffline, () => [showPopup("offline")]);
  // With preventDefaultAppResumeBehaviour set, no loading popup opens, and the resume later finds
  // nothing to hide.
  on(systemAppPause, (_, { preventDefaultAppResumeBehaviour }) =>
    preventDefaultAppResumeBehaviour ? [] : [showPopup("app-resume-loading")],
  );
  // A failed resume has to close the popup too, or it would go on showing that the app is loading.
  on([systemAppResumeSuccess, systemAppResumeError], () => [hidePopup("app-resume-loading")]);
  on(errorMaintenance, () => [showPopup("error-maintenance")]);
  on(errorMultipleSessions, () => [showPopup("error-multiple-sessions")]);
  on(errorUnauthorized, () => [showPopup("error-unauthorized")]);
  on(errorUnexpected, () => [showPopup("error-unexpected-restart")]);
  // A new session makes these three errors out of date. The popup for unexpected errors isn't in
  // the list, so it stays.
  on(BootupSlice.actions.sessionStart, () => [
    dropPopups(["error-maintenance", "error-multiple-sessions", "error-unauthorized"]),
  ]);
  // What was on the screen is over. The start page says what the app waits for.
  on(BootupSlice.actions.restartDelay, () => [setField("forcedPage", undefined)]);
  // The error type is passed on as the popup's own type. Other start errors open nothing here.
  on(BootupSlice.actions.error, (_, { errorType }) =>
    errorType === "APPLE_PROFILE_INVALID" ? [showPopup("profile-connect", { type: errorType })] : [],
  );
  on(updateRecommended, () => [showPopup("update-recommended")]);
  on(notificationsPermissionDenied, () => [showPopup("notification-permission-denied")]);
};
