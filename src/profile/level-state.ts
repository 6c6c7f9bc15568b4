import { createReducer } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import { pluck } from "#core/utils/app-utils.ts";
import { gameTestDataSubmitted, levelReceive, levelXpUpdate } from "./level-actions.ts";
import type { LevelRecord } from "./level-records.ts";

const MAX_BETS = [
  "maxBet",
  "highrollerLevel1MaxBet",
  "highrollerLevel2MaxBet",
  "highrollerLevel3MaxBet",
] as const;

type MaxBets = Partial<Pick<LevelRecord, (typeof MAX_BETS)[number]>>;

/** The player's level, its bets and bonuses; empty until the server has told them. */
export interface LevelState extends Partial<LevelRecord> {
  /** What could be bet in the levels before this one: several may wait to be celebrated, each with its own bets. */
  previous?: { readonly [levelId: number]: MaxBets | undefined };
}

const initialState: LevelState = {};

export const selectLevel = (state: RootState) => state.get("level");

/** Nothing for a level that the app hasn't heard of. */
export const selectMaxBetsOfLevel = (state: RootState, levelId: number): MaxBets | undefined => {
  const level = selectLevel(state);
  return levelId === level.id ? level : level.previous?.[levelId];
};

/** A level may have been told as the next one only, when the player was quick. */
const remember = ({ previous, id, next, ...bets }: LevelState) =>
  id === undefined
    ? previous
    : { ...previous, [id]: pluck(bets, MAX_BETS), [id + 1]: next && pluck(next, MAX_BETS) };

export const levelReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(levelReceive, (level, { payload }) => ({ ...payload.level, previous: remember(level) }))
    .addCase(levelXpUpdate, (level, { payload }) => {
      level.levelXp = payload.levelXp;
    })
    .addCase(gameTestDataSubmitted, (level, { payload }) => {
      level.maxBet = payload.maxBet;
    });
});
