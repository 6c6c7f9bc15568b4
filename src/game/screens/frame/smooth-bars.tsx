import classes from "./smooth-bars.module.css";

/** Softens the edges of a game that is narrower than the screen. */
export const SmoothBars = ({ canvasWidth }: { canvasWidth: number }) => (
  <div className={classes.bars} style={{ width: canvasWidth }} />
);
