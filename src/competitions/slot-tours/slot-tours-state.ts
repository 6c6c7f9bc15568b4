import { createSlice } from "@reduxjs/toolkit";
import type { SlotTourRecord, UserSlotTourRecord } from "#core/data/competition-records.ts";
import type { RootState } from "#core/store/root-state.ts";

export interface SlotToursState {
  entities: Map<number, SlotTourRecord>;
  /** The tour that the player is on. */
  current?: UserSlotTourRecord;
  /** "ERROR" also when the player is on no tour. */
  currentInitializationStatus: "INITIALIZING" | "READY" | "ERROR";
  isEnding: boolean;
  isStarting: boolean;
  /** The goal whose game is being played. */
  currentlyPlaying?: { tourId: number; goalNumber: number };
}

const initialState: SlotToursState = {
  entities: new Map(),
  currentInitializationStatus: "INITIALIZING",
  isEnding: false,
  isStarting: false,
};

export const selectCurrentTour = (state: RootState) => state.get("slotTours").current;

export const SlotToursSlice = createSlice({ name: "slotTours", initialState, reducers: {} });
