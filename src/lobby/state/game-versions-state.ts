/*
 * Keeps the builds of games in the store. What arrives for a game replaces its whole list and
 * leaves other games alone; a game for which nothing has arrived has no entry, so reading it gives
 * undefined.
 */
import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import type { GameVersionRecord } from "./game-records.ts";

/** The builds of each game, by game id. */
export type GameVersionsState = Record<number, GameVersionRecord[]>;

const initialState: GameVersionsState = {};

export const selectGameVersions = (state: RootState) => state.get("gameVersions");

export const GameVersionsSlice = createSlice({
  name: "gameVersions",
  initialState,
  reducers: {
    gameVersionsReceive(
      state,
      { payload }: PayloadAction<{ gameId: number; gameVersions: GameVersionRecord[] }>,
    ) {
      state[payload.gameId] = payload.gameVersions;
    },
  },
});
