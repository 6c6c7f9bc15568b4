import { createReducer } from "@reduxjs/toolkit";
import type { LevelRecord } from "#core/data/level-records.ts";
import type { RootState } from "#core/store/root-state.ts";
import { pluck } from "#core/utils/app-utils.ts";
import { gameTestDataSubmitted, levelReceive, levelXpUpdate } from "./level-actions.ts";

const MAX_BETS = [
  "maxBet",
  "highrollerLevel1MaxBet",
  "highrollerLevel2MaxBet",
  "highrollerLevel3MaxBet",
] as const;

/** The player's level, its bets and bonuses; empty until the server has told them. */
export interface LevelState extends Partial<LevelRecord> {
  /** What could be bet before the last level-up. */
  previous?: Partial<Pick<LevelRecord, (typeof MAX_BETS)[number]>>;
}

const initialState: LevelState = {};

export const selectLevel = (state: RootState) => state.get("level");

export const levelReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(levelReceive, (level, { payload }) => ({
      ...payload.level,
      // The same level may be told twice before it is celebrated.
      previous: payload.level.id === level.id ? level.previous : pluck(level, MAX_BETS),
    }))
    .addCase(levelXpUpdate, (level, { payload }) => {
      level.levelXp = payload.levelXp;
    })
    .addCase(gameTestDataSubmitted, (level, { payload }) => {
      level.maxBet = payload.maxBet;
    });
});
