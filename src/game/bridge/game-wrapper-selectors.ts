/** What the console can offer the player in the game in play. */
import { createSelector } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import { CurrentGameSelectors } from "#game/session/current-game-selectors.ts";
import { selectCurrentUser } from "#profile/current-user-state.ts";
import { selectGameWrapper, selectIsInBonusGame } from "./game-wrapper-state.ts";

/** More don't fit into the dialog. */
const LONGEST_BET_LIST = 20;

/** The games of one supplier report the end of their free games; with the others the next paid spin tells it. */
export const isInActiveBonusGame = (state: RootState) =>
  selectIsInBonusGame(state) &&
  (CurrentGameSelectors.currentlyPlayingGameVersion(state)?.supplier !== "ostrevo" ||
    selectGameWrapper(state).freeGamesState === "start");

/** All total bets of the game that the session allows, the highest last. */
export const selectAllowedBets = createSelector(
  [
    (state: RootState) => selectGameWrapper(state).brandedUI.baseBets,
    (state: RootState) => selectGameWrapper(state).brandedUI.betMultiplier,
    CurrentGameSelectors.maxBet,
  ],
  (baseBets = [], multiplier = 0, maxBet) =>
    multiplier
      ? baseBets
          .map((baseBet) => baseBet * multiplier)
          .filter((bet) => bet <= maxBet)
          .sort((one, other) => one - other)
      : [],
);

/** Those that the player may choose from. */
export const selectBets = createSelector([selectAllowedBets], (bets) => bets.slice(-LONGEST_BET_LIST));

export const selectHighestAffordableBet = (state: RootState) =>
  selectBets(state).findLast((bet) => bet <= selectCurrentUser(state).credits);
