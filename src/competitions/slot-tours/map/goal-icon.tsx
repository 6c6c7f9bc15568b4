import type { LookOf } from "#styles/looks.ts";
import classes from "./goal-icon.module.css";

/** A goal of a kind that only a newer app knows has no sign. */
export const GoalIcon = ({ styleCSS }: { styleCSS: LookOf<typeof classes> }) => (
  <div className={classes[styleCSS]} />
);
