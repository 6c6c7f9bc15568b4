import { createSlice } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import { currentUserReceive } from "#profile/current-user-actions.ts";

/** The player's level at the last login: tips for beginners go by it. */
interface SessionState {
  levelId: number;
}

const initialState: SessionState = { levelId: 0 };

export const selectSessionLevel = (state: RootState) => state.get("session").levelId;

export const SessionSlice = createSlice({
  name: "session",
  initialState,
  reducers: {},
  extraReducers: (builder) => {
    builder.addCase(currentUserReceive, (_, { payload: { user } }) => ({ levelId: user.levelId }));
  },
});
