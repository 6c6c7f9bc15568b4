/*
 * Writes a level's number in the size of its star, in a narrower variant for long numbers and with
 * an extra class for legendary levels.
 */
import classes from "./level-number.module.css";

type LevelNumberProps = {
  levelNumber: number;
  /** As large as the star around it. */
  styleCSS?: "big" | "small" | "top-bar";
  isLegendary?: boolean;
};

export function LevelNumber({ levelNumber, styleCSS = "big", isLegendary = false }: LevelNumberProps) {
  // 99 keeps "big", while 100 becomes "big-shrink"; each look needs such a second class in the
  // stylesheet.
  const look = levelNumber > 99 ? (`${styleCSS}-shrink` as const) : styleCSS;
  return (
    <span className={isLegendary ? `${classes[look]} ${classes.legendary}` : classes[look]}>
      {levelNumber}
    </span>
  );
}
