/*
 * Draws a star from the shared icon styles and puts LevelNumber into it. The level id decides both
 * the legendary look and, through getLevelNumber, the number shown.
 */
import { addLegendaryPostfix } from "#core/utils/app-utils.ts";
import { getLevelNumber, isLegendaryLevel } from "#profile/legendary-levels.ts";
import xpStar from "#styles/icons/xp-star.module.css";
import { LevelNumber } from "./level-number.tsx";

/**
 * Star and number name their looks differently: "small-top-bar" needs the number look "top-bar".
 */
const numberLooks = { big: "big", small: "small", "small-top-bar": "top-bar" } as const;

type LevelStarProps = { levelId: number; styleCSS?: keyof typeof numberLooks };

/** A player's level. Until it is known, the star is empty. */
export function LevelStar({ levelId, styleCSS = "big" }: LevelStarProps) {
  const isLegendary = isLegendaryLevel(levelId);
  // The comparison yields false for level 0, which React leaves out; a bare levelId would print
  // "0".
  return (
    <span className={xpStar[`${styleCSS}${addLegendaryPostfix(isLegendary)}`]}>
      {levelId > 0 && (
        <LevelNumber
          levelNumber={getLevelNumber(levelId)}
          styleCSS={numberLooks[styleCSS]}
          isLegendary={isLegendary}
        />
      )}
    </span>
  );
}
