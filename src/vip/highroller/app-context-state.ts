import { createSlice } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import { currentUserReceive } from "#profile/current-user-actions.ts";

/** A switch that the server sets for each player: with it on, the lobby offers the welcome bundles. */
export interface AppContextState {
  isActive: boolean;
}

const initialState: AppContextState = { isActive: false };

export const selectIsAppContextActive = (state: RootState) => state.get("appContext").isActive;

export const AppContextSlice = createSlice({
  name: "appContext",
  initialState,
  reducers: {},
  extraReducers: (builder) => {
    builder.addCase(currentUserReceive, (_, { payload: { user } }) => ({ isActive: !!user.appContext }));
  },
});
