/** Where errors end up that no caller handles. */
import type { UnknownAction } from "@reduxjs/toolkit";
import { isApiError } from "#core/api/request.ts";
import { selectSettings } from "#core/settings/settings-state.ts";
import { type BootupErrorType, BootupSlice, selectIsBootupComplete } from "#core/start/bootup-state.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { UserCancelledError } from "#core/utils/user-cancelled-error.ts";
import { getRecentActions } from "./action-history.ts";
import {
  errorMaintenance,
  errorMultipleSessions,
  errorUnauthorized,
  errorUnexpected,
  errorUpdateRequired,
} from "./error-actions.ts";
import { type ErrorContext, reportError } from "./error-reporter.ts";
import {
  AppleProfileInvalidError,
  LoginRequiredError,
  MaintenanceError,
  MultipleSessionsError,
  UnauthorizedError,
  UpdateRequiredError,
  UserBlockedError,
} from "./session-errors.ts";
import { UnhandledRejectionError } from "./uncaught-errors.ts";
import { handleUserBlockedError } from "./user-blocked-thunks.ts";

/** Shows the player of a running app what has happened. What happens beside its start doesn't end that. */
const handle =
  (error: unknown): AppThunk =>
  (dispatch, getState) => {
    if (error instanceof UserCancelledError) return;
    if (error instanceof UserBlockedError) return dispatch(handleUserBlockedError(error));

    const { errorType, action } = diagnose(error, getState());
    if (errorType === "UNEXPECTED") dispatch(log(error));
    const isStarting = !selectIsBootupComplete(getState());
    // What has ended the session waits until there is a lobby for its popup to lie over.
    if (action && (!isStarting || ENDS_SESSION.includes(errorType))) dispatch(action);
  };

/** The start can't go on: the page that tells why gives way when another attempt has worked. */
const endStart =
  (error: unknown): AppThunk =>
  (dispatch, getState) => {
    if (error instanceof UserBlockedError) return dispatch(handleUserBlockedError(error));
    const { errorType } = diagnose(error, getState());
    if (errorType === "UNEXPECTED") dispatch(log(error));
    dispatch(BootupSlice.actions.error({ errorType }));
  };

/** One lost answer is no outage yet, unless the player has waited long for it. */
const isWorthAnotherTry = (error: unknown, state: RootState) =>
  isApiError(error) && !error.hasTimedOut && diagnose(error, state).errorType === "SERVER_DOWN";

interface Failure {
  errorType: BootupErrorType;
  /** What tells it over the running app. */
  action?: UnknownAction;
}

const ENDS_SESSION: readonly BootupErrorType[] = ["MAINTENANCE", "SESSION_OVER"];

function diagnose(error: unknown, state: RootState): Failure {
  if (error instanceof UpdateRequiredError)
    return { errorType: "UPDATE_REQUIRED", action: errorUpdateRequired() };
  if (error instanceof LoginRequiredError) return { errorType: "USER_LOGIN_REQUIRED" };
  if (error instanceof AppleProfileInvalidError) return { errorType: "APPLE_PROFILE_INVALID" };
  if (error instanceof MultipleSessionsError)
    return { errorType: "SESSION_OVER", action: errorMultipleSessions() };

  const { status, type } = isApiError(error) ? { status: error.status, ...error.serverInfo } : {};
  if (error instanceof MaintenanceError || type === "maintenance")
    return { errorType: "MAINTENANCE", action: errorMaintenance() };
  if (error instanceof UnauthorizedError || type === "unauthorized")
    return { errorType: "SESSION_OVER", action: errorUnauthorized() };
  return { errorType: nameOutage(status, type, selectSystem(state).isOnline), action: errorUnexpected() };
}

function nameOutage(
  status: number | undefined,
  type: string | undefined,
  isOnline: boolean,
): BootupErrorType {
  if (status === undefined) return "UNEXPECTED";
  if (type === "overload") return "OVERLOAD";
  if (status === 0) return isOnline ? "SERVER_DOWN" : "CLIENT_OFFLINE";
  // Somebody else has answered in the server's place: a hotel's network that wants a log-in first.
  if (status < 400) return "CLIENT_OFFLINE";
  return status >= 500 ? "SERVER_DOWN" : "UNEXPECTED";
}

/** Who plays, and what they see: the ground doesn't know. */
let describePlayer: (state: RootState) => ErrorContext = () => ({});

const addToReports = (describe: typeof describePlayer) => {
  describePlayer = describe;
};

/** Tells the developers. */
const log =
  (error: unknown): AppThunk =>
  (_, getState) => {
    const state = getState();
    const { errorBlacklistRegExp, errorSendActionsCount = 0 } = selectSettings(state).application;
    const reported = error instanceof Error ? error : new UnhandledRejectionError(error);
    if (isUnwanted(reported, errorBlacklistRegExp)) return;
    const { appVersion, platform, model } = selectSystem(state);
    reportError(reported, {
      appVersion,
      platform,
      model,
      ...describePlayer(state),
      actions: getRecentActions(errorSendActionsCount),
    });
  };

function isUnwanted(error: Error, pattern: string | undefined) {
  try {
    return !!pattern && new RegExp(pattern).test(error.message);
  } catch {
    return false;
  }
}

export const ErrorHandler = { handle, endStart, isWorthAnotherTry, addToReports, log };
