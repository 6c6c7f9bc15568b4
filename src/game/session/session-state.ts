import { createSlice } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";

/** The player's level as this session of play began: tips for beginners go by it. */
interface SessionState {
  levelId: number;
}

const initialState: SessionState = { levelId: 0 };

export const selectSessionLevel = (state: RootState) => state.get("session").levelId;

export const SessionSlice = createSlice({ name: "session", initialState, reducers: {} });
