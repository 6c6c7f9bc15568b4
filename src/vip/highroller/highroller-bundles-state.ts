import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";

/** Games whose higher bets are unlocked together, level by level. */
export interface HighrollerBundleRecord {
  id: number;
  /** In the order in which they are shown. */
  gameIds: number[];
}

export interface UserHighrollerBundleRecord {
  highrollerBundleId: number;
  /** The highest level that the player has unlocked; 0 for none. */
  highrollerLevel?: number;
}

export interface HighrollerBundlesState {
  /** Empty until the bundles have been loaded. */
  entities: Map<number, HighrollerBundleRecord>;
  /** By bundle id. */
  userBundles: Map<number, UserHighrollerBundleRecord>;
  isUnlockingInProgress: boolean;
  /** The level that the player has chosen for the next game. */
  highrollerLevelToStartGame?: number;
  shouldPlayHighestLevel: boolean;
}

const initialState: HighrollerBundlesState = {
  entities: new Map(),
  userBundles: new Map(),
  isUnlockingInProgress: false,
  shouldPlayHighestLevel: false,
};

export const selectHighrollerBundles = (state: RootState) => state.get("highrollerBundles").entities;
export const selectUserHighrollerBundles = (state: RootState) => state.get("highrollerBundles").userBundles;
export const selectHighrollerLevelToStartGame = (state: RootState) =>
  state.get("highrollerBundles").highrollerLevelToStartGame;
export const selectShouldPlayHighestLevel = (state: RootState) =>
  state.get("highrollerBundles").shouldPlayHighestLevel;

export const HighrollerBundlesSlice = createSlice({
  name: "highrollerBundles",
  initialState,
  reducers: {
    setHighrollerLevelToStartGame(state, { payload }: PayloadAction<{ highrollerLevel?: number }>) {
      state.highrollerLevelToStartGame = payload.highrollerLevel;
    },
  },
});
