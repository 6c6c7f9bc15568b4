/** Where errors end up that no caller handles. */
import type { AppThunk } from "#core/store/root-state.ts";
import {
  errorMaintenance,
  errorMultipleSessions,
  errorUnauthorized,
  errorUnexpected,
} from "./error-actions.ts";
import { MaintenanceError, MultipleSessionsError, UnauthorizedError } from "./session-errors.ts";

/** Shows the player what has happened. */
const handle =
  (error: unknown): AppThunk =>
  (dispatch) => {
    if (error instanceof MaintenanceError) dispatch(errorMaintenance());
    else if (error instanceof UnauthorizedError) dispatch(errorUnauthorized());
    else if (error instanceof MultipleSessionsError) dispatch(errorMultipleSessions());
    else dispatch(errorUnexpected());
  };

export const ErrorHandler = { handle };
