import { createAction } from "@reduxjs/toolkit";
import type { LevelRecord } from "#core/data/level-records.ts";

interface Told {
  /** When the server has said so, by its own clock. */
  toldAt?: number;
}

export const levelReceive = createAction<Told & { level: LevelRecord; userId?: number }>("LEVEL_RECEIVE");
export const levelXpUpdate = createAction<Told & { levelXp: number }>("LEVEL_XP_UPDATE");
/** Testers choose what they may bet. */
export const gameTestDataSubmitted = createAction<{ maxBet: number }>("GAME_TEST_DATA_SUBMITTED");
