/*
 * Shows the current level, a bar with the points in figures, and what comes next. The bar keeps
 * its width and is shifted to the left by the share that is still missing.
 */
import { formatCredits } from "#core/i18n/formats.ts";
import { TeamLevelStar } from "#teams/identity/team-level-star.tsx";
import { LevelStar } from "../avatars/level-star.tsx";
import { PrestigeGem } from "../avatars/prestige-gem.tsx";
import classes from "./level-up-progress-bar.module.css";

interface LevelUpProgressBarProps {
  levelId: number;
  nextLevelId: number;
  /**
   * May be zero, which leaves the bar empty.
   */
  pointsRequired: number;
  /** Those that count towards the next level. */
  points: number;
  /**
   * Chooses the container's class, the kind of star, and whether a gem or a second star ends the
   * bar.
   */
  type: "team" | "xp" | "legendary-xp";
}

/** How far it is to the next level of a team or a player, or to the next prestige gem. */
export function LevelUpProgressBar({
  levelId,
  nextLevelId,
  pointsRequired,
  points,
  type,
}: LevelUpProgressBarProps) {
  // With 1250 of 2000 points this is 62.5, so the bar is shifted by -37.5%. The check for zero
  // keeps 0/0 from putting NaN into the style. The cap affects the bar alone; the text still shows
  // the full points.
  const progress = pointsRequired ? Math.min(100, (points * 100) / pointsRequired) : 0;
  const Star = type === "team" ? TeamLevelStar : LevelStar;
  return (
    <div className={classes[`container-${type}`]}>
      <div>
        <Star levelId={levelId} />
      </div>
      <div className={classes.progress}>
        <div className={classes.bar} style={{ transform: `translateX(${progress - 100}%)` }} />
        <div className={classes["progress-text"]}>
          {formatCredits(points)}/{formatCredits(pointsRequired)}
        </div>
      </div>
      {type === "legendary-xp" ? (
        <div className={classes.gem}>
          <PrestigeGem styleCSS="xl" levelId={nextLevelId} />
        </div>
      ) : (
        <div>
          <Star levelId={nextLevelId} />
        </div>
      )}
    </div>
  );
}
