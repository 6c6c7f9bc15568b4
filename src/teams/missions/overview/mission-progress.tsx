/*
 * Draws the progress part of a mission's overview from two sources. The amounts and the state come
 * from the `mission` prop, while the goal stage and the points per goal are read from the store
 * for the team's current mission. The stage picks which goal's amount and reward go to the
 * children, so the prop has to be that same current mission for the figures to belong together.
 */
import { TooltipPosition } from "#chrome/tooltips/tooltip-position.tsx";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import { ProgressFrame } from "#ui-kit/frames/progress-frame.tsx";
import type { TeamMissionRecord } from "../../team-contest-records.ts";
import { TeamUiThunks } from "../../team-ui-thunks.ts";
import { TeamMissionSelectors } from "../team-mission-selectors.ts";
import { MissionGoalStage } from "./mission-goal-stage.tsx";
import classes from "./mission-progress.module.css";
import { ProgressStats } from "./progress-stats.tsx";

/** How far the team has come, and what the next goal brings. */
export function MissionProgress({ mission }: { mission: TeamMissionRecord }) {
  const dispatch = useAppDispatch();
  const currentGoalStage = useAppSelector(TeamMissionSelectors.currentGoalStage);
  const estimatedMissionPointsPerGoal = useAppSelector(TeamMissionSelectors.estimatedMissionPointsPerGoal);
  const { state: missionState, collectedAmount, finalGoal } = mission;
  // Once all goals are reached the stage stays at `finalGoal`, so there is still a goal to read.
  // With 500 required and 320 collected, 180 are left; beyond the final goal the difference turns
  // negative.
  const goal = mission[currentGoalStage];
  // Shared by two buttons that exclude each other: the one below is for a failed mission, the one
  // in `ProgressStats` for a completed one.
  const startNextMission = () => dispatch(TeamUiThunks.getNextMission());
  return (
    <div className={classes.progress}>
      <TooltipPosition
        type="TEAM_MISSIONS_MISSION_OVERVIEW_GOALS"
        data={{ teamMission: mission, estimatedMissionPointsPerGoal }}
      >
        <div className={classes.questionmark} />
      </TooltipPosition>
      <MissionGoalStage
        currentGoalStage={currentGoalStage}
        missionState={missionState}
        amountLeft={goal.amountRequired - collectedAmount}
      />
      <ProgressFrame
        progressFrameType="mission"
        currentGoalStage={currentGoalStage}
        finalGoalAmount={finalGoal.amountRequired}
        collectedAmount={collectedAmount}
        missionState={missionState}
      />
      <div className={classes.stats}>
        <ProgressStats
          currentGoalStage={currentGoalStage}
          missionState={missionState}
          creditReward={goal.creditReward}
          onStartNextMission={startNextMission}
        />
      </div>
      {missionState === "failed" && (
        <div className={classes["btn-next-mission"]}>
          <Button styleCSS="medium" onAction={startNextMission}>
            {t("overlays.teamMissionsOverview.mission.button.nextMission")}
          </Button>
        </div>
      )}
    </div>
  );
}
