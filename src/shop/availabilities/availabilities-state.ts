import { createReducer } from "@reduxjs/toolkit";
import type { AvailabilityRecord } from "../shop-records.ts";
import { availabilitiesReceive, availabilitiesUpdateTime } from "./availabilities-actions.ts";

/** From when to when each offer is open. */
export interface AvailabilitiesState {
  entities: Map<number, AvailabilityRecord>;
  /** Milliseconds on the server's clock: the moment by which the offers are judged. */
  updatedAt: number;
}

const initialState: AvailabilitiesState = { entities: new Map(), updatedAt: 0 };

export const availabilitiesReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(availabilitiesReceive, (state, { payload }) => {
      state.entities = new Map(payload.availabilities.map((availability) => [availability.id, availability]));
    })
    .addCase(availabilitiesUpdateTime, (state, { payload }) => {
      state.updatedAt = payload.now;
    });
});
