/*
 * Announces a new list of offers, which replaces the old one, or a new time.
 */
import { createAction } from "@reduxjs/toolkit";
import type { AvailabilityRecord } from "../shop-records.ts";

export const availabilitiesReceive = createAction<{ availabilities: AvailabilityRecord[] }>(
  "AVAILABILITIES_RECEIVE",
);
export const availabilitiesUpdateTime = createAction<{ now: number }>("AVAILABILITIES_UPDATE_TIME");
