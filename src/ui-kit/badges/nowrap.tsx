import type { ReactNode } from "react";
import classes from "./nowrap.module.css";

/** Keeps what belongs together on one line, such as a sign and its amount. */
export const Nowrap = ({ content }: { content: ReactNode }) => (
  <span className={classes.nowrap}>{content}</span>
);
