/** When a new player wins in the lottery that runs along with the first spins. */
import { createSelector } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import { selectIsInBonusGame } from "#game/bridge/game-wrapper-state.ts";
import { overlay } from "#overlays/shown-selectors.ts";
import { isInTutorialMode } from "#overlays/ui-selectors.ts";
import { selectCurrentUser } from "#profile/current-user-state.ts";
import { LevelSelectors } from "#profile/level-selectors.ts";
import { selectLevel } from "#profile/level-state.ts";
import { BonusSelectors } from "./bonus-selectors.ts";

/** The game has just turned, lost, and nothing else goes on. */
const isGoodMoment = (state: RootState) => {
  const statistics = state.get("gameStatistics");
  return (
    !overlay(state) &&
    !isInTutorialMode(state) &&
    !selectIsInBonusGame(state) &&
    statistics.get("lastWinAtSpin") !== statistics.get("spinsBeforeNewcomerLotteryClaimed") &&
    statistics.get("spinsUntilWaitingForServer") > 0
  );
};

/** Draws once for each spin, however often it is asked: only a change of what it depends on draws anew. */
export const shouldShowNewcomerLotteryBonus = createSelector(
  [
    BonusSelectors.newcomerLottery,
    isGoodMoment,
    (state: RootState) => selectCurrentUser(state).credits,
    (state: RootState) => selectLevel(state).maxBet,
    LevelSelectors.levelId,
    (state: RootState) => state.get("gameStatistics").get("spinsBeforeNewcomerLotteryClaimed"),
  ],
  (bonus, isGoodMoment, credits, maxBet = 0, levelId) =>
    bonus !== undefined &&
    isGoodMoment &&
    (credits <= bonus.maxbetCutoff * maxBet ||
      levelId >= bonus.levelCutoff ||
      Math.random() <= bonus.spinProbability),
);
