import type { ReactNode } from "react";
import classes from "./text-icon-checked.module.css";

/** Words with a large check mark behind them. */
export const TextIconChecked = ({ children }: { children?: ReactNode }) => (
  <span className={classes["icon-checked"]}>{children}</span>
);
