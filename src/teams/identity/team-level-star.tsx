import type { LookOf } from "#styles/looks.ts";
import { LevelNumber } from "#ui-kit/avatars/level-number.tsx";
import classes from "./team-level-star.module.css";

type TeamLevelStarProps = { levelId?: number; styleCSS?: LookOf<typeof classes> };

/** A team's level. Until it is known, the star is empty. */
export const TeamLevelStar = ({ levelId, styleCSS = "big" }: TeamLevelStarProps) => (
  <span className={classes[styleCSS]}>
    {levelId ? <LevelNumber levelNumber={levelId} styleCSS={styleCSS} /> : null}
  </span>
);
