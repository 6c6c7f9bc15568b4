/** Celebrates the levels that the player has reached: one at a time, the lowest first. */
import { BonusSelectors } from "#bonuses/bonus-selectors.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { fakeLevelIdSet } from "#overlays/ui-actions.ts";
import { overlayTypesAsList } from "#overlays/ui-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectCurrentUserLevel } from "../current-user-state.ts";
import { hasEarnedNewPrestigeGem, isLevelNumberRestarted } from "../legendary-levels.ts";
import { followLevel } from "../level-thunks.ts";

const selectNextLevelUp = (state: RootState) =>
  [...BonusSelectors.activeLevelUps(state)].sort((one, other) => one.userLevelId - other.userLevelId).at(0);

/** The celebration shows what the level allows, so that has to be known before. */
export const celebrateNextLevel = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const levelUp = selectNextLevelUp(getState());
  if (!levelUp) return;
  await dispatch(learnLevel(levelUp.userLevelId));
  const isStillNext = selectNextLevelUp(getState())?.id === levelUp.id;
  if (!isStillNext || overlayTypesAsList(getState()).includes("level-up")) return;
  // The old level stays in sight behind it, also after a restart or when a further level waits.
  dispatch(fakeLevelIdSet({ fakeLevelId: levelUp.userLevelId - 1 }));
  dispatch(UiActions.showOverlay("level-up", { bonusId: levelUp.id }));
  // What is opened last shows first. Who has to collect once more has seen the fanfare.
  const fanfare = levelUp.hasClaimFailed ? undefined : findFanfare(levelUp.userLevelId);
  if (fanfare) dispatch(UiActions.showOverlay(fanfare));
};

function findFanfare(levelId: number) {
  if (hasEarnedNewPrestigeGem(levelId)) return "prestige-gem-earned";
  return isLevelNumberRestarted(levelId) ? "legendary-level-reached" : undefined;
}

/** The answer that tells of the new level may still be on its way, or lost. Without one the old level does. */
export const learnLevel =
  (levelId: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (selectCurrentUserLevel(getState()) < levelId) await dispatch(followLevel());
  };
