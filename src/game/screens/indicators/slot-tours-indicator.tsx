/*
 * Puts the slot tour's icon in the game's drawer and opens the tour overlay when it is touched.
 * Everything it shows is read from the store: the lock chooses the icon, a ready bonus brings the
 * notification, and the goal being played gives a percentage. That percentage goes through
 * `useRising`, whose answer makes the icon glow and is handed to the progress display.
 */
import { TooltipPosition } from "#chrome/tooltips/tooltip-position.tsx";
import { SlotTourSelectors } from "#competitions/slot-tours/slot-tour-selectors.ts";
import { SlotTourUiThunks } from "#competitions/slot-tours/slot-tours-ui-thunks.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import icons from "#styles/icons/indicator-icon.module.css";
import { BonusNotification } from "#ui-kit/amounts/bonus-notification.tsx";
import { ConditionalWrapper } from "#ui-kit/controls/conditional-wrapper.tsx";
import { TouchClickSelectableIcon } from "#ui-kit/controls/touch-click-selectable-icon.tsx";
import { selectUiGame } from "../ui-game-state.ts";
import { GoalProgress } from "./goal-progress.tsx";
import { ReachedGoalsMarker } from "./reached-goals-marker.tsx";
import classes from "./shared-indicator.module.css";
import { useRising } from "./use-rising.ts";

/** How far the player is on the slot tour, and the way to it. */
export function SlotToursIndicator() {
  const dispatch = useAppDispatch();
  const isLocked = useAppSelector(SlotTourSelectors.isFeatureLocked);
  const isBonusReady = useAppSelector(SlotTourSelectors.hasBonus);
  const isPlayingGoal = useAppSelector(SlotTourSelectors.isPlayingSlotTourGame);
  const goalsReached = useAppSelector(SlotTourSelectors.numberOfGoalsReached);
  const goal = useAppSelector(SlotTourSelectors.currentlyPlayingGoal);
  // With 30 collected of 120 required this is 25. Without a goal there is no percentage.
  const percentage = goal && (100 * goal.amountCollected) / goal.amountRequired;
  const isRising = useRising({ percentage, isBonusReady });
  // A locked feature and a waiting bonus both hide the flag and the progress, so neither competes
  // with the lock or the notification.
  const isUnderWay = !isLocked && !isBonusReady;
  // At 100 percent the goal no longer counts as open, so 120 of 120 shows no progress. The check
  // for undefined lets a percentage of 0 through, which a plain truth test would drop.
  const isGoalOpen = isUnderWay && isPlayingGoal && percentage !== undefined && percentage < 100;
  const isFoldedOut = useAppSelector(selectUiGame("isDrawerFoldedOut"));
  return (
    <TouchClickSelectableIcon onAction={() => dispatch(SlotTourUiThunks.openSlotToursOverlay())}>
      <div className={classes.indicator}>
        <ConditionalWrapper
          condition={isGoalOpen && isFoldedOut}
          wrapper={(icon) => <TooltipPosition type="SLOT_TOUR_GOAL">{icon}</TooltipPosition>}
        >
          <div className={icons[isLocked ? "slot-tours-locked" : "slot-tours"]} />
        </ConditionalWrapper>
        {!isLocked && (isRising || isBonusReady) && <div className={classes.glow} />}
        {isUnderWay && goalsReached > 0 && <ReachedGoalsMarker goalsReached={goalsReached} />}
        {isGoalOpen && <GoalProgress percentage={percentage} isRising={isRising} />}
        {isBonusReady && <BonusNotification styles={classes} />}
      </div>
    </TouchClickSelectableIcon>
  );
}
