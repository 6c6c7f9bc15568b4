import { createReducer, isAnyOf } from "@reduxjs/toolkit";
import type { SpinOffRecord } from "../competition-records.ts";
import {
  spinOffLiveResultReceive,
  spinOffNotifyEnded,
  spinOffNotifyRetired,
  spinOffNotifyStarted,
  spinOffReceive,
  spinOffReset,
} from "./spin-off-actions.ts";

/** The contest in which the games that are played most win. */
export interface SpinOffState {
  current?: SpinOffRecord;
}

const initialState: SpinOffState = {};

export const spinOffReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(spinOffReceive, (state, { payload: { spinOff } }) => {
      const { current } = state;
      // The live results are newer than those that come with the contest, until it has its final ones.
      const isStillCounting = current?.id === spinOff.id && spinOff.state !== "ended";
      state.current = isStillCounting ? { ...spinOff, results: current.results } : spinOff;
    })
    .addCase(spinOffLiveResultReceive, ({ current }, { payload }) => {
      if (current) current.results = payload.results;
    })
    .addCase(spinOffNotifyStarted, ({ current }) => {
      if (current?.state === "published") current.state = "started";
    })
    .addCase(spinOffNotifyEnded, ({ current }) => {
      if (current?.state === "started") current.state = "preliminary_ended";
    })
    .addMatcher(isAnyOf(spinOffNotifyRetired, spinOffReset), () => initialState);
});
