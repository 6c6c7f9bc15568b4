import type { Looks } from "#styles/looks.ts";
import classes from "./icon-circle.module.css";

/** Where a profile comes from, or that something is a link. */
export const IconCircle = ({ styleCSS, styles = classes }: Looks<typeof classes>) => (
  <span className={styleCSS && styles[styleCSS]} />
);
