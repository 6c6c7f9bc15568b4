import { createSlice } from "@reduxjs/toolkit";
import type { GameVersionRecord } from "#core/data/game-records.ts";

/** The builds of each game, by game id. */
export type GameVersionsState = Record<number, GameVersionRecord[]>;

const initialState: GameVersionsState = {};

export const GameVersionsSlice = createSlice({ name: "gameVersions", initialState, reducers: {} });
