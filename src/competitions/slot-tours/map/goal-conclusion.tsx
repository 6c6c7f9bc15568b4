import type { TourGoalRecord } from "../../competition-records.ts";
import classes from "./icon-conclusion.module.css";
import { useSelectIconConclusionCSS } from "./slot-tour-game-card-hooks.ts";

/** Whether the goal was reached, as soon as that is certain. */
export function GoalConclusion({ goal }: { goal: TourGoalRecord }) {
  const look = useSelectIconConclusionCSS(goal);
  return look && <div className={classes[look]} />;
}
