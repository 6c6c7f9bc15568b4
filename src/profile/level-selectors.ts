/** The level as screens show it: a level-up that waits to be celebrated hasn't happened yet for the player. */
import type { RootState } from "#core/store/root-state.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { selectCurrentUserLevel } from "./current-user-state.ts";
import { selectLevel } from "./level-state.ts";

const selectFakeLevelId = (state: RootState) => selectUi(state).get("fakeLevelId");

const isLevelUpDue = (state: RootState) => selectFakeLevelId(state) !== undefined;

const levelId = (state: RootState) => selectFakeLevelId(state) ?? selectCurrentUserLevel(state);

/** The one whose celebration is on, or was the last. Others may wait behind it. */
const celebratedLevelId = (state: RootState) =>
  isLevelUpDue(state) ? levelId(state) + 1 : selectCurrentUserLevel(state);

/** In percent. */
const xpProgress = (state: RootState) => {
  const { levelXp = 0, xp } = selectLevel(state);
  if (isLevelUpDue(state)) return 100;
  return xp ? Math.min(100, (levelXp / xp) * 100) : 0;
};

export const LevelSelectors = { isLevelUpDue, levelId, celebratedLevelId, xpProgress };
