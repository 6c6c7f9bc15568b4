/*
 * Draws a bar that fills as the player nears the next level, with the level reached beside it. The
 * percentage runs from -100 to 0 and shifts the bar to the left; the tooltip gets the same value
 * as 0 to 100, along with the next level. At -70 the bar is shifted by 70 percent and the tooltip
 * says 30.
 */
import { TooltipPosition } from "#chrome/tooltips/tooltip-position.tsx";
import { isHighrollerLevelsFeatureEnabled } from "#core/settings/feature-flags-state.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { selectGameById } from "#lobby/state/game-state.ts";
import { selectUserGameById } from "#lobby/state/user-games-state.ts";
import { useSelectGameIdForHighrollerFinish } from "../highroller-hooks.ts";
import classes from "./highroller-level-progress.module.css";

/** How far the player has come in a game that has levels of its own. */
export function HighrollerLevelProgress({ gameId }: { gameId: number }) {
  const hasLevels = useAppSelector(
    (state) =>
      isHighrollerLevelsFeatureEnabled(state) && !!selectGameById(gameId)(state)?.hasHighrollerLevels,
  );
  const level = useAppSelector(selectUserGameById(gameId))?.highrollerLevel ?? 0;
  // At the highest level the progress is an empty object. The defaults then name the current level
  // and leave the bar full.
  const { nextHighrollerLevel = level, percentToNextLevel = 0 } = useSelectGameIdForHighrollerFinish(gameId);
  if (!hasLevels) return null;
  return (
    <TooltipPosition
      type="HIGHROLLER_LEVEL_PROGRESS"
      data={{ highrollerLevel: nextHighrollerLevel, percentage: 100 + percentToNextLevel }}
    >
      <div className={classes.progress}>
        <div className={classes.bar}>
          <div style={{ transform: `translateX(${percentToNextLevel}%)` }} />
        </div>
        <div className={classes.level}>{level || null}</div>
      </div>
    </TooltipPosition>
  );
}
