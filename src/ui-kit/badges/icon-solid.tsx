import type { Looks } from "#styles/looks.ts";
import classes from "./icon-solid.module.css";

/** A small icon in a line of text. */
export const IconSolid = ({ styleCSS, styles = classes }: Looks<typeof classes>) => (
  <span className={styleCSS && styles[styleCSS]} />
);
