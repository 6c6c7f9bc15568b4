import type { ReactNode } from "react";
import classes from "./background-splitter.module.css";

/** Stacks the parts of a screen that scrolls: a header, then bands. */
export const BackgroundSplitter = ({ children }: { children?: ReactNode }) => (
  <div className={classes.flexbox}>{children}</div>
);
