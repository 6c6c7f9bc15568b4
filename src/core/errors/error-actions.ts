/** What has gone wrong for the whole app, told to the player in the app's own words. */
import { createAction } from "@reduxjs/toolkit";

export const errorMaintenance = createAction("ERROR_MAINTENANCE");
export const errorUnauthorized = createAction("ERROR_UNAUTHORIZED");
export const errorMultipleSessions = createAction("ERROR_MULTIPLE_SESSIONS");
export const errorUnexpected = createAction("ERROR_UNEXPECTED");
export const errorUpdateRequired = createAction("ERROR_UPDATE_REQUIRED");
