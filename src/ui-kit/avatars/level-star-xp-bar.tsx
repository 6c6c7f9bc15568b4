/*
 * Joins the XP bar and the level star for the current player. Level and progress come from the
 * store rather than from props, so a change there redraws both. A tap on the star dispatches the
 * "xp" popup; the bar lies outside the TouchClick and doesn't react.
 */
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { addLegendaryPostfix } from "#core/utils/app-utils.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { isLegendaryLevel } from "#profile/legendary-levels.ts";
import { LevelSelectors } from "#profile/level-selectors.ts";
import { ShrinkAnimation } from "../controls/shrink-animation.tsx";
import { TouchClick } from "../controls/touch-click.tsx";
import { LevelStar } from "./level-star.tsx";
import classes from "./level-star-xp-bar.module.css";
import { XpBar } from "./xp-bar.tsx";

/**
 * Callers choose only the place; the legendary variant of the look is added from the level.
 */
type LevelStarXpBarProps = { progressBarCSS?: "top-bar" | "slot-ui" };

/** The player's level, and how far it is to the next one. */
export function LevelStarXpBar({ progressBarCSS = "top-bar" }: LevelStarXpBarProps) {
  // Bar and star get this same level, so they turn legendary together.
  const levelId = useAppSelector(LevelSelectors.levelId);
  const xpProgress = useAppSelector(LevelSelectors.xpProgress);
  const dispatch = useAppDispatch();
  return (
    <div className={classes.container}>
      <XpBar
        styleCSS={`${progressBarCSS}${addLegendaryPostfix(isLegendaryLevel(levelId))}`}
        progress={xpProgress}
      />
      <div className={classes["star-container"]}>
        <TouchClick nodeName="div" sound="button" onAction={() => dispatch(UiActions.showPopup("xp"))}>
          <ShrinkAnimation styleCSS="shrink-brightness-active">
            <LevelStar levelId={levelId} styleCSS="small-top-bar" />
          </ShrinkAnimation>
        </TouchClick>
      </div>
    </div>
  );
}
