/*
 * Names the goal in progress and the credits still missing, or the final goal alone once the
 * mission is completed. The stage and the amount are worked out by the caller; the mission's state
 * picks only the wording and the style.
 */
import { formatCredits } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { getTeamMissionGoalText } from "#core/i18n/text-builders.ts";
import type { MissionGoalKey, TeamMissionRecord } from "../../team-contest-records.ts";
import classes from "./mission-goal-stage.module.css";

/**
 * It needs an entry for each MissionGoalKey, or the lookup by currentGoalStage no longer passes
 * the type check.
 */
const names = {
  firstGoal: "overlays.teamMissionsOverview.mission.goal1",
  secondGoal: "overlays.teamMissionsOverview.mission.goal2",
  finalGoal: "overlays.teamMissionsOverview.mission.goal3",
} as const;

type MissionGoalStageProps = {
  currentGoalStage: MissionGoalKey;
  missionState: TeamMissionRecord["state"];
  amountLeft: number;
};

/** The goal that the team works for, and what is still missing. */
export const MissionGoalStage = ({ currentGoalStage, missionState, amountLeft }: MissionGoalStageProps) => (
  <div className={classes[currentGoalStage]}>
    {missionState === "completed" ? (
      <div className={classes["goal-hl"]}>{getTeamMissionGoalText("finalGoal")}</div>
    ) : (
      <div>
        <div className={classes["goal-hl"]}>{t(names[currentGoalStage])}</div>
        <Missing amountLeft={amountLeft} hasFailed={missionState === "failed"} />
      </div>
    )}
  </div>
);

const Missing = ({ amountLeft, hasFailed }: { amountLeft: number; hasFailed: boolean }) => {
  // A team may collect more than the goal asks for. An amountLeft of -1,000,000 is then shown as 0
  // and not as a negative sum.
  const credits = formatCredits(Math.max(0, amountLeft));
  return hasFailed ? (
    <div className={classes["coins-left-info-failed"]}>
      {t("overlays.teamMissionsOverview.mission.remainedCredits", { credits })}
    </div>
  ) : (
    <div className={classes["coins-left-info"]}>
      {t("overlays.teamMissionsOverview.mission.remainingCredits", { credits })}
    </div>
  );
};
