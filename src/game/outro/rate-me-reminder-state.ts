import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";

/** Where the player was asked. */
export type RateMeOrigin = "COMPENSATION_BONUS" | "RECIPE_BONUS" | "GAME_OUTRO" | "PREFERENCES";

/** When to ask the player to rate the app. */
interface RateMeReminderState {
  /** The version of the app that the player has rated. */
  rateMeVersion?: string;
  loggedInDaysCount: number;
  /** When the player didn't want to, in milliseconds. */
  skippedDate?: number;
}

const initialState: RateMeReminderState = { loggedInDaysCount: 0 };

export const selectRateMeVersion = (state: RootState) => state.get("rateMeReminder").rateMeVersion;
export const selectLoggedInDaysCount = (state: RootState) => state.get("rateMeReminder").loggedInDaysCount;
export const selectRateSkippedDate = (state: RootState) => state.get("rateMeReminder").skippedDate;

export const RateMeReminderSlice = createSlice({
  name: "rateMeReminder",
  initialState,
  reducers: {
    restore(state, { payload }: PayloadAction<Pick<RateMeReminderState, "rateMeVersion" | "skippedDate">>) {
      return { ...state, ...payload };
    },
    loggedInDaysUpdate(state, { payload }: PayloadAction<{ count: number }>) {
      state.loggedInDaysCount = payload.count;
    },
    rated(state, { payload }: PayloadAction<{ origin?: RateMeOrigin; appVersion?: string }>) {
      state.rateMeVersion = payload.appVersion;
    },
    rateMeSkipped(state, { payload }: PayloadAction<{ skippedDate: number }>) {
      state.skippedDate = payload.skippedDate;
    },
  },
});
