import { createReducer } from "@reduxjs/toolkit";
import type { LevelRecord } from "#core/data/level-records.ts";
import type { RootState } from "#core/store/root-state.ts";

type MaxBets = Pick<
  LevelRecord,
  "maxBet" | "highrollerLevel1MaxBet" | "highrollerLevel2MaxBet" | "highrollerLevel3MaxBet"
>;

/** The player's level, its bets and bonuses; empty until the server has told them. */
export interface LevelState extends Partial<LevelRecord> {
  /** What could be bet before the last level-up. */
  previous?: Partial<MaxBets>;
}

const initialState: LevelState = {};

export const selectLevel = (state: RootState) => state.get("level");

export const levelReducer = createReducer(initialState, () => {});
