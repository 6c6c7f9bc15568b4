/*
 * The frame around whatever the video box shows at the moment.
 */
import type { ReactNode } from "react";
import classes from "./figure-video.module.css";

export const FigureVideo = ({ children }: { children?: ReactNode }) => (
  <div className={classes.figure}>{children}</div>
);
