import { PreferencesSlice } from "./session/preferences-state.ts";

export const gameReducers = {
  preferences: PreferencesSlice.reducer,
};
