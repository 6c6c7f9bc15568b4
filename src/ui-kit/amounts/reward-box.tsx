import type { ReactNode } from "react";
import type { LookOf } from "#styles/looks.ts";
import classes from "./reward-box.module.css";

type RewardBoxProps = { styleCSS: LookOf<typeof classes>; children?: ReactNode };

/** What a reward brings besides the first thing named. */
export const RewardBox = ({ styleCSS, children }: RewardBoxProps) => (
  <div className={classes[styleCSS]}>{children}</div>
);
