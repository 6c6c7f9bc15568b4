import type { TourGoalRecord } from "../../competition-records.ts";
import classes from "./goal-progress-bar.module.css";

/** How much of the goal is done. The full bar is pushed out of its frame by what is missing. */
export const GoalProgressBar = ({
  goal: { amountCollected, amountRequired },
}: {
  goal: Pick<TourGoalRecord, "amountCollected" | "amountRequired">;
}) => (
  <div className={classes.frame}>
    <div className={classes.bar}>
      <div style={{ transform: `translateX(${(100 * amountCollected) / amountRequired - 100}%)` }} />
    </div>
  </div>
);
