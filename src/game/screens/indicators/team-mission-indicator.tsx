/*
 * Puts the team mission's icon in the game's drawer and opens the team overlay at its mission part
 * when touched. The store gives the lock, the bonus, the mission and its progress; `getLook` turns
 * the first three and the stage into one class name. Progress appears only for a running mission
 * that is not locked, has no waiting bonus and has reached no goal yet.
 */
import { BonusGroupSelectors } from "#bonuses/bonus-group-selectors.ts";
import { selectHasActiveSorvakConnection } from "#core/realtime/sorvak-state.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { TeamMissionSelectors } from "#teams/missions/team-mission-selectors.ts";
import { TeamUiThunks } from "#teams/team-ui-thunks.ts";
import { BonusNotification } from "#ui-kit/amounts/bonus-notification.tsx";
import { TouchClickSelectableIcon } from "#ui-kit/controls/touch-click-selectable-icon.tsx";
import { GoalProgress } from "./goal-progress.tsx";
import classes from "./team-mission-indicator.module.css";
import { useRising } from "./use-rising.ts";

/** How far the player's team is with its mission, and the way to it. */
export function TeamMissionIndicator() {
  const dispatch = useAppDispatch();
  const isLocked = useAppSelector(TeamMissionSelectors.isFeatureLocked);
  // The bonus counts as ready as soon as a mission id is found for it. Comparing with undefined
  // yields a plain boolean, which `useRising` needs to notice when the bonus is taken.
  const isBonusReady = useAppSelector(
    (state) => BonusGroupSelectors.missionIdOfMissionBonus(state) !== undefined,
  );
  const mission = useAppSelector(TeamMissionSelectors.current);
  const isRunning = useAppSelector(TeamMissionSelectors.isMissionStartedOrCreated);
  const stage = useAppSelector(TeamMissionSelectors.currentGoalStage);
  const percentage = useAppSelector(TeamMissionSelectors.currentGoalProgressPercentage);
  /** Wins reach the mission over it. */
  const isConnected = useAppSelector(selectHasActiveSorvakConnection);
  const isRising = useRising({ percentage, isBonusReady });

  // The order matters: the lock wins over everything, then a ready bonus or a lack of a mission
  // gives the neutral look. Only after that is `mission` sure to exist. A reached goal hides the
  // mission's state; otherwise a failed mission gets its stage followed by "-failed", and the
  // style sheet needs a class for each such name.
  const getLook = () => {
    if (isLocked) return "locked";
    if (isBonusReady || !mission) return "created";
    return mission.goalReached
      ? (`${mission.goalReached}-completed` as const)
      : (`${stage}-${mission.state}` as const);
  };
  return (
    <TouchClickSelectableIcon onAction={() => dispatch(TeamUiThunks.showTeamOverlay("mission"))}>
      <div className={classes.indicator}>
        <div className={classes[getLook()]} />
        {(isRising || isBonusReady) && <div className={classes.glow} />}
        {!isLocked && isRunning && !isBonusReady && !mission?.goalReached && (
          <>
            <GoalProgress percentage={percentage} isRising={isRising} />
            {!isConnected && <div className={classes["no-points"]} />}
          </>
        )}
        {isBonusReady && <BonusNotification styles={classes} />}
      </div>
    </TouchClickSelectableIcon>
  );
}
