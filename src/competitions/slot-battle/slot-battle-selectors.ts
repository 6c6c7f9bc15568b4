import { createSelector } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import { selectEmbedUrl, selectPlayedPurposeId } from "#game/session/game-play-state.ts";
import { computeLeadingSide, computeScores } from "./slot-battle-score.ts";

const selectSlotBattle = (state: RootState) => state.get("slotBattle");

export const selectCurrentSlotBattle = (state: RootState) => selectSlotBattle(state).get("current");
export const selectSlotBattleDetails = (state: RootState) => selectSlotBattle(state).get("details");
export const areSlotBattleDetailsReady = (state: RootState) =>
  selectSlotBattle(state).get("detailsInitializationStatus") === "READY";
/** The server has the result; this device still has to fetch it. */
export const isSlotBattleFinishedButNotUpdated = (state: RootState) =>
  selectSlotBattle(state).get("isFinishedButNotUpdated");
export const shouldShowSlotBattleTimer = (state: RootState) => selectSlotBattle(state).get("shouldShowTimer");

/** The left game, then the right one. */
export const activeSlotBattleGameIds = createSelector([selectCurrentSlotBattle], (battle) =>
  battle?.state === "active" ? [battle.leftGameId, battle.rightGameId] : [],
);

/** For the battle that runs, and not for the one before. While the server hasn't opened the session, nobody plays. */
export const isPlayingSlotBattleGame = (state: RootState) => {
  const battle = selectCurrentSlotBattle(state);
  const isPlayed = battle?.id === selectPlayedPurposeId(state, "slot-battle") && !!selectEmbedUrl(state);
  return battle?.state === "active" && isPlayed;
};

/** Nothing while the scores aren't known. Even ones have no leader either, but in the end the right game has won. */
export const selectSlotBattleLeadingSide = (state: RootState) => {
  const details = selectSlotBattleDetails(state);
  if (!areSlotBattleDetailsReady(state) || !details?.leftScore) return undefined;
  const { leftTotalScore, rightTotalScore } = computeScores(details);
  const isDecided = selectCurrentSlotBattle(state)?.state === "finalised";
  return computeLeadingSide(leftTotalScore, rightTotalScore) ?? (isDecided ? "right" : undefined);
};

/** The next battle, once it is announced, takes the place of the last one. */
export const selectDisplayedSlotBattle = (state: RootState) =>
  selectSlotBattle(state).get("upcoming") ?? selectCurrentSlotBattle(state);
