import classes from "./goal-progress.module.css";

type GoalProgressProps = { percentage: number; isRising: boolean };

/** How far the goal is, at the foot of an indicator. */
export const GoalProgress = ({ percentage, isRising }: GoalProgressProps) => (
  <div className={classes.track}>
    <div className={classes.fill} style={{ translate: `${percentage - 100}%` }} />
    {isRising && <div className={classes.sheen} />}
  </div>
);
