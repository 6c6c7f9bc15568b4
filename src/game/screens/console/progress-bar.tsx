/*
 * Shows the experience bar at all levels and adds a gem for those that have one. The flag from the
 * footer changes nothing but the class of the bar's container, while the gem reads its level from
 * the store and opens the experience popup when touched.
 */
import { TooltipPosition } from "#chrome/tooltips/tooltip-position.tsx";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectCurrentUserLevel } from "#profile/current-user-state.ts";
import { hasPrestigeGems } from "#profile/legendary-levels.ts";
import { LevelStarXpBar } from "#ui-kit/avatars/level-star-xp-bar.tsx";
import { PrestigeGem } from "#ui-kit/avatars/prestige-gem.tsx";
import { TouchClickSelectableIcon } from "#ui-kit/controls/touch-click-selectable-icon.tsx";
import classes from "./progress-bar.module.css";

/** The player's level, the way to the next one, and the gems for the highest levels. */
export const ProgressBar = ({ shouldShowEntirelyBrandedUI }: { shouldShowEntirelyBrandedUI: boolean }) => (
  <>
    <TooltipPosition type="GAME_TITLE_BAR_XP">
      <div className={classes[shouldShowEntirelyBrandedUI ? "xp-container-branded" : "xp-container"]}>
        <LevelStarXpBar progressBarCSS="slot-ui" />
      </div>
    </TooltipPosition>
    <GemStone />
  </>
);

/** The real level counts, also while a level-up is still being celebrated. */
function GemStone() {
  const dispatch = useAppDispatch();
  // One value decides both whether there is a gem and which one it is, so the two can't disagree.
  // For a level without gems the condition fails and no touchable area is left behind.
  const levelId = useAppSelector(selectCurrentUserLevel);
  return (
    hasPrestigeGems(levelId) && (
      <div className={classes.gem}>
        <TouchClickSelectableIcon onAction={() => dispatch(UiActions.showPopup("xp"))}>
          <PrestigeGem styleCSS="slot-ui" levelId={levelId} />
        </TouchClickSelectableIcon>
      </div>
    )
  );
}
