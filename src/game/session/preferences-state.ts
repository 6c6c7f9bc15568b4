import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";

/** What the player has switched on or off. */
export interface PreferencesState {
  soundEffects: boolean;
  vibration: boolean;
  gamble: boolean;
  bigWinAnimation: boolean;
}

export type PreferenceKey = keyof PreferencesState;

const initialState: PreferencesState = {
  soundEffects: true,
  vibration: true,
  gamble: true,
  bigWinAnimation: true,
};

export const selectPreference = (key: PreferenceKey) => (state: RootState) => state.get("preferences")[key];

export const PreferencesSlice = createSlice({
  name: "preferences",
  initialState,
  reducers: {
    /** A preference that the last run didn't know keeps its default. */
    restore: (state, { payload }: PayloadAction<Partial<PreferencesState>>) => ({ ...state, ...payload }),
    toggle(state, { payload }: PayloadAction<{ key: PreferenceKey }>) {
      state[payload.key] = !state[payload.key];
    },
  },
});
