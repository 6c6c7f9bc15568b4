import { ProgressFrame } from "#ui-kit/frames/progress-frame.tsx";
import { TeamMissionCheckedIcon } from "../../identity/team-mission-checked-icon.tsx";
import { MISSION_GOALS, type MissionGoalKey } from "../../team-contest-records.ts";
import classes from "./reached-goals.module.css";

/** The way to the goal that a bonus is for, with all that was reached on it. */
export const ReachedGoals = ({ goalKey }: { goalKey: MissionGoalKey }) => (
  <>
    <div className={classes.goals}>
      {MISSION_GOALS.slice(0, MISSION_GOALS.indexOf(goalKey) + 1).map((goal) => (
        <TeamMissionCheckedIcon key={goal} goalKey={goal} />
      ))}
    </div>
    <div className={classes.bar}>
      <ProgressFrame progressFrameType="bonus" currentGoalStage={goalKey} />
    </div>
  </>
);
