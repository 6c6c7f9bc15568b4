import type { LookOf } from "#styles/looks.ts";
import classes from "./animated-rays.module.css";

/** Light that shimmers behind the centrepiece of a celebration. */
export const AnimatedRays = ({ styleCSS }: { styleCSS: LookOf<typeof classes> }) => (
  <div className={classes[styleCSS]}>
    <div />
    <div />
    <div />
    <div />
  </div>
);
