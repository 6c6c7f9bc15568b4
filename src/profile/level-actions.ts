/*
 * Actions through which a fetched level, pushed experience and a tester's bet limit reach the
 * level's state.
 */
import { createAction } from "@reduxjs/toolkit";
import type { LevelRecord } from "./level-records.ts";

export const levelReceive = createAction<{ level: LevelRecord; userId?: number }>("LEVEL_RECEIVE");
/**
 * Carries the new total, not a gain.
 */
export const levelXpUpdate = createAction<{ levelXp: number }>("LEVEL_XP_UPDATE");
/** Testers choose what they may bet. */
export const gameTestDataSubmitted = createAction<{ maxBet: number }>("GAME_TEST_DATA_SUBMITTED");
