/*
 * Puts its children into one box with the `popup-min` style and adds nothing else.
 */
import type { ReactNode } from "react";
import classes from "./min-wrapper.module.css";

export const MinWrapper = ({ children }: { children: ReactNode }) => (
  <div className={classes["popup-min"]}>{children}</div>
);
