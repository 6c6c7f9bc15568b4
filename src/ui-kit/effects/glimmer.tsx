import type { LookOf } from "#styles/looks.ts";
import classes from "./glimmer.module.css";

/** One band of sparkles. The inner element is the third picture of the upper band. */
export const Glimmer = ({ styleCSS }: { styleCSS: LookOf<typeof classes> }) => (
  <i className={classes[styleCSS]}>
    <i />
  </i>
);
