import type { ReactNode } from "react";
import classes from "./gray-scale.module.css";

/** Takes the colour out of a game that can't be played here. */
export const GrayScale = ({ children }: { children: ReactNode }) => (
  <div className={classes["not-supported"]}>{children}</div>
);
