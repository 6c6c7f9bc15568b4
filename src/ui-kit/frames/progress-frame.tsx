/*
 * Draws a bar whose class joins the frame's type and the goal's stage, such as
 * `mission-progress-secondGoal`. Only a mission sets the bar's width from amounts.
 */
import type { MissionGoalKey, TeamMissionRecord } from "#teams/team-contest-records.ts";
import classes from "./mission-progress-frame.module.css";

/**
 * The amounts exist only for a mission, so they can be read only after `progressFrameType` has
 * been checked.
 */
type ProgressFrameProps = { currentGoalStage: MissionGoalKey } & (
  | { progressFrameType: "bonus" }
  | {
      progressFrameType: "mission";
      /**
       * Zero is passed on as the width itself, which avoids the division.
       */
      finalGoalAmount: number;
      /**
       * May exceed the goal: 9,000,000 of 6,000,000 gives a width of 150%.
       */
      collectedAmount: number;
      missionState: TeamMissionRecord["state"];
    }
);

/** How far a team has come in its mission, or which of the goals its bonus is for. */
export const ProgressFrame = (props: ProgressFrameProps) => (
  <div className={classes["progress-frame"]}>
    <div className={classes[`${props.progressFrameType}-progress-${props.currentGoalStage}`]}>
      {props.progressFrameType === "bonus" ? (
        <div className={classes.bar} />
      ) : (
        <div
          className={classes[props.missionState === "failed" ? "bar-red" : "bar"]}
          style={{
            width: props.finalGoalAmount && `${(props.collectedAmount * 100) / props.finalGoalAmount}%`,
          }}
        />
      )}
    </div>
  </div>
);
