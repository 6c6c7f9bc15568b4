import { createSelector } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import { computeLeadingSide, computeScores } from "./slot-battle-score.ts";

export const selectCurrentSlotBattle = (state: RootState) => state.get("slotBattle").get("current");
export const selectSlotBattleDetails = (state: RootState) => state.get("slotBattle").get("details");

/** The left game, then the right one. */
export const activeSlotBattleGameIds = createSelector([selectCurrentSlotBattle], (battle) =>
  battle?.state === "active" ? [battle.leftGameId, battle.rightGameId] : [],
);

/** Nothing while the scores aren't known. */
export const selectSlotBattleLeadingSide = (state: RootState) => {
  const details = selectSlotBattleDetails(state);
  const isReady = state.get("slotBattle").get("detailsInitializationStatus") === "READY";
  if (!isReady || !details?.leftScore) return undefined;
  const { leftTotalScore, rightTotalScore } = computeScores(details);
  return computeLeadingSide(leftTotalScore, rightTotalScore);
};

/** The next battle, once it is announced, takes the place of the last one. */
export const selectDisplayedSlotBattle = (state: RootState) =>
  state.get("slotBattle").get("upcoming") ?? selectCurrentSlotBattle(state);
