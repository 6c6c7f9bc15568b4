import { SlotTourSelectors } from "#competitions/slot-tours/slot-tour-selectors.ts";
import { SlotTourUiThunks } from "#competitions/slot-tours/slot-tours-ui-thunks.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import icons from "#styles/icons/indicator-icon.module.css";
import { BonusNotification } from "#ui-kit/amounts/bonus-notification.tsx";
import { TouchClickSelectableIcon } from "#ui-kit/controls/touch-click-selectable-icon.tsx";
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
  const percentage = goal && (100 * goal.amountCollected) / goal.amountRequired;
  const isRising = useRising({ percentage, isBonusReady });
  const isUnderWay = !isLocked && !isBonusReady;
  return (
    <TouchClickSelectableIcon onAction={() => dispatch(SlotTourUiThunks.openSlotToursOverlay())}>
      <div className={classes.indicator}>
        <div className={icons[isLocked ? "slot-tours-locked" : "slot-tours"]} />
        {!isLocked && (isRising || isBonusReady) && <div className={classes.glow} />}
        {isUnderWay && goalsReached > 0 && <ReachedGoalsMarker goalsReached={goalsReached} />}
        {isUnderWay && isPlayingGoal && percentage !== undefined && percentage < 100 && (
          <GoalProgress {...{ percentage, isRising }} />
        )}
        {isBonusReady && <BonusNotification styles={classes} />}
      </div>
    </TouchClickSelectableIcon>
  );
}
