import type { LookOf } from "#styles/looks.ts";
import classes from "./spin-off-logo.module.css";

/** The contest's name as it is painted. */
export const SpinOffSlideImage = ({ styleCSS }: { styleCSS: LookOf<typeof classes> }) => (
  <div className={classes[styleCSS]} />
);
