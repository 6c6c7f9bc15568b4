/** Where errors end up that no caller handles. */
import type { UnknownAction } from "@reduxjs/toolkit";
import { handleUserBlockedError } from "#accounts/connect/user-blocked-thunks.ts";
import { isApiError } from "#core/api/request.ts";
import { selectSettings } from "#core/settings/settings-state.ts";
import { type BootupErrorType, BootupSlice, selectIsBootupComplete } from "#core/start/bootup-state.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { UserCancelledError } from "#core/utils/user-cancelled-error.ts";
import { PageSelectors } from "#overlays/page-selectors.ts";
import { getRecentActions } from "./action-history.ts";
import {
  errorMaintenance,
  errorMultipleSessions,
  errorUnauthorized,
  errorUnexpected,
  errorUpdateRequired,
} from "./error-actions.ts";
import { reportError } from "./error-reporter.ts";
import {
  LoginRequiredError,
  MaintenanceError,
  MultipleSessionsError,
  UnauthorizedError,
  UpdateRequiredError,
  UserBlockedError,
} from "./session-errors.ts";
import { UnhandledRejectionError } from "./uncaught-errors.ts";

/** Shows the player what has happened. */
const handle =
  (error: unknown): AppThunk =>
  (dispatch, getState) => {
    if (error instanceof UserCancelledError) return;
    if (error instanceof UserBlockedError) return dispatch(handleUserBlockedError(error));

    const failure = diagnose(error, selectSystem(getState()).isOnline);
    if (failure === unknownFailure) dispatch(log(error));
    // An app that hasn't started has nothing for a popup to lie over. A page tells it, and gives way by itself.
    if (!selectIsBootupComplete(getState())) dispatch(BootupSlice.actions.error(failure));
    else if (failure.action) dispatch(failure.action);
  };

interface Failure {
  errorType: BootupErrorType;
  /** What tells it over the running app. */
  action?: UnknownAction;
}

const unknownFailure: Failure = { errorType: "UNEXPECTED", action: errorUnexpected() };

function diagnose(error: unknown, isOnline: boolean): Failure {
  if (error instanceof UpdateRequiredError)
    return { errorType: "UPDATE_REQUIRED", action: errorUpdateRequired() };
  if (error instanceof LoginRequiredError) return { errorType: "USER_LOGIN_REQUIRED" };
  if (error instanceof MultipleSessionsError)
    return { errorType: "UNEXPECTED", action: errorMultipleSessions() };

  const { status, type } = isApiError(error) ? { status: error.status, ...error.serverInfo } : {};
  if (error instanceof MaintenanceError || type === "maintenance")
    return { errorType: "MAINTENANCE", action: errorMaintenance() };
  if (error instanceof UnauthorizedError || type === "unauthorized")
    return { errorType: "UNEXPECTED", action: errorUnauthorized() };
  if (type === "overload") return { errorType: "OVERLOAD", action: errorUnexpected() };
  if (status === 0 && !isOnline) return { errorType: "CLIENT_OFFLINE", action: errorUnexpected() };
  if (status === 0 || (status && status >= 500))
    return { errorType: "SERVER_DOWN", action: errorUnexpected() };
  return unknownFailure;
}

/** Tells the developers. */
const log =
  (error: unknown): AppThunk =>
  (_, getState) => {
    const state = getState();
    const { errorBlacklistRegExp, errorSendActionsCount = 0 } = selectSettings(state).application;
    const reported = error instanceof Error ? error : new UnhandledRejectionError(error);
    if (isUnwanted(reported, errorBlacklistRegExp)) return;
    const { appVersion, platform } = selectSystem(state);
    reportError(reported, {
      appVersion,
      platform,
      page: PageSelectors.current(state),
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

export const ErrorHandler = { handle, log };
