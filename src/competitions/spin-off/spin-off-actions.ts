/*
 * The events that change the stored contest. Whole contests and live scores carry a payload, while
 * the phase changes carry none, because the reducer works them out from the state it already
 * holds.
 */
import { createAction } from "@reduxjs/toolkit";
import type { SpinOffRecord, SpinOffResult } from "../competition-records.ts";

export const spinOffReceive = createAction<{ spinOff: SpinOffRecord }>("SPIN_OFF_RECEIVE");
export const spinOffLiveResultReceive = createAction<{ results: SpinOffResult[] }>(
  "SPIN_OFF_LIVE_RESULT_RECEIVE",
);
export const spinOffNotifyStarted = createAction("SPIN_OFF_NOTIFY_STARTED");
export const spinOffNotifyEnded = createAction("SPIN_OFF_NOTIFY_ENDED");
export const spinOffNotifyRetired = createAction("SPIN_OFF_NOTIFY_RETIRED");
export const spinOffReset = createAction("SPIN_OFF_RESET");
