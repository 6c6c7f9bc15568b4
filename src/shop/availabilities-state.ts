import { createSlice } from "@reduxjs/toolkit";
import type { AvailabilityRecord } from "#core/data/shop-records.ts";

/** From when to when each offer is open. */
export interface AvailabilitiesState {
  entities: Map<number, AvailabilityRecord>;
  /** Milliseconds on the server's clock: the moment by which the offers are judged. */
  updatedAt: number;
}

const initialState: AvailabilitiesState = { entities: new Map(), updatedAt: 0 };

export const AvailabilitiesSlice = createSlice({ name: "availabilities", initialState, reducers: {} });
