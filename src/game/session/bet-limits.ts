/** What the player's level allows to be bet, in usual play and in each of the high-roller levels. */
import { createSelector } from "@reduxjs/toolkit";
import { BET_FIELDS } from "#core/data/level-records.ts";
import { selectLevel } from "#profile/level-state.ts";

/** Nothing may be bet before the level is known. */
const selectBetLimitsPerHighrollerLevel = createSelector([selectLevel], (level) =>
  BET_FIELDS.map(({ minBet, maxBet }) => ({ minBet: level[minBet] ?? 0, maxBet: level[maxBet] ?? 0 })),
);

export const BetLimits = { selectBetLimitsPerHighrollerLevel };
