/** What the player's level allows to be bet, in usual play and in each of the high-roller levels. */
import { createSelector } from "@reduxjs/toolkit";
import { selectLevel } from "#profile/level-state.ts";

/** The level's fields, by high-roller level; 0 is usual play. */
export const BET_FIELDS = [
  { minBet: "minBet", maxBet: "maxBet", defaultBet: "defaultBet" },
  {
    minBet: "highrollerLevel1MinBet",
    maxBet: "highrollerLevel1MaxBet",
    defaultBet: "highrollerLevel1DefaultBet",
  },
  {
    minBet: "highrollerLevel2MinBet",
    maxBet: "highrollerLevel2MaxBet",
    defaultBet: "highrollerLevel2DefaultBet",
  },
  {
    minBet: "highrollerLevel3MinBet",
    maxBet: "highrollerLevel3MaxBet",
    defaultBet: "highrollerLevel3DefaultBet",
  },
] as const;

/** Nothing may be bet before the level is known. */
const selectBetLimitsPerHighrollerLevel = createSelector([selectLevel], (level) =>
  BET_FIELDS.map(({ minBet, maxBet }) => ({ minBet: level[minBet] ?? 0, maxBet: level[maxBet] ?? 0 })),
);

export const BetLimits = { selectBetLimitsPerHighrollerLevel };
