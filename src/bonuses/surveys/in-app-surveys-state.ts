/*
 * Keeps the surveys by id as they are received; one that comes again replaces the earlier one
 * whole, and none is removed here.
 */
import { createReducer } from "@reduxjs/toolkit";
import type { InAppSurveyRecord } from "../promotion-records.ts";
import { inAppSurveyReceive } from "./in-app-survey-actions.ts";

export interface InAppSurveysState {
  entities: Map<number, InAppSurveyRecord>;
}

const initialState: InAppSurveysState = { entities: new Map() };

export const inAppSurveysReducer = createReducer(initialState, (builder) => {
  builder.addCase(inAppSurveyReceive, (state, { payload }) => {
    state.entities.set(payload.inAppSurvey.id, payload.inAppSurvey);
  });
});
