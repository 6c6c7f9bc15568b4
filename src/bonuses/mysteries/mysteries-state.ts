import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";

/** A bonus hidden in one game. */
export interface MysteryRecord {
  id: number;
  gameId: number;
  /** The higher one is shown first. */
  priority: number;
}

/** The player's own part in a mystery. */
export interface UserMysteryRecord {
  id: number;
  state: "started" | "completed" | "bonus_awarded" | "failed";
}

/** Both by the mystery's id. */
export interface MysteriesState {
  mysteries: Map<number, MysteryRecord>;
  userMysteries: Map<number, UserMysteryRecord>;
}

const initialState: MysteriesState = { mysteries: new Map(), userMysteries: new Map() };

export const selectMysteriesById = (state: RootState) => state.get("mysteries").mysteries;
export const selectUserMysteriesByMysteryId = (state: RootState) => state.get("mysteries").userMysteries;

export const MysteriesSlice = createSlice({
  name: "mysteries",
  initialState,
  reducers: {
    userMysteryReceive(
      { userMysteries },
      { payload }: PayloadAction<{ mysteryId: number; userMystery: UserMysteryRecord }>,
    ) {
      userMysteries.set(payload.mysteryId, payload.userMystery);
    },
  },
});
