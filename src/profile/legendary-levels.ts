/** The levels after 999. Their numbers start again at 1, and each time 999 is completed anew, a prestige gem is earned. */
export const LAST_COMMON_LEVEL = 999;

export const isLegendaryLevel = (levelId: number) => levelId > LAST_COMMON_LEVEL;

/** The number that players see in the level's star. */
export const getLevelNumber = (levelId: number) => ((levelId - 1) % LAST_COMMON_LEVEL) + 1;

export const isLevelNumberRestarted = (levelId: number) =>
  isLegendaryLevel(levelId) && getLevelNumber(levelId) === 1;

/** The gems that the player holds. */
export const convertPrestigeCountFromLevelId = (levelId: number) =>
  Math.max(0, Math.floor((levelId - 1) / LAST_COMMON_LEVEL) - 1);

export const hasPrestigeGems = (levelId: number) => convertPrestigeCountFromLevelId(levelId) > 0;

export const hasEarnedNewPrestigeGem = (levelId: number) =>
  isLevelNumberRestarted(levelId) && hasPrestigeGems(levelId);
