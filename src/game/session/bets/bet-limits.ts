/** What the player's level allows to be bet, in usual play and in each of the high-roller levels, and promises. */
import { createSelector } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import { BET_FIELDS } from "#profile/level-records.ts";
import { selectLevel } from "#profile/level-state.ts";

/** Nothing may be bet before the level is known. */
const selectBetLimitsPerHighrollerLevel = createSelector([selectLevel], (level) =>
  BET_FIELDS.map(({ minBet, maxBet }) => ({ minBet: level[minBet] ?? 0, maxBet: level[maxBet] ?? 0 })),
);

/** The thanks for an e-mail address, which every device can give. */
const selectRegisterBonusCredits = (state: RootState) => selectLevel(state).emailConnectBonusCredits ?? 0;

export const BetLimits = { selectBetLimitsPerHighrollerLevel, selectRegisterBonusCredits };
