import { convertPrestigeCountFromLevelId } from "#profile/legendary-levels.ts";
import { LevelStar } from "./level-star.tsx";
import classes from "./level-star-prestige.module.css";
import { PrestigeStars } from "./prestige-stars.tsx";

/** A player's level, and under it the prestige gems, where there are any. */
export function LevelStarPrestige({ levelId }: { levelId: number }) {
  if (!convertPrestigeCountFromLevelId(levelId)) return <LevelStar levelId={levelId} />;
  return (
    <div className={classes.shrink}>
      <LevelStar levelId={levelId} />
      <PrestigeStars levelId={levelId} styleCSS="level-star" />
    </div>
  );
}
