/*
 * Draws the sign ∞ in a span that has a class only when the caller names a look.
 */
import type { Looks } from "#styles/looks.ts";
import classes from "./infinity-sign.module.css";

export const InfinitySign = ({ styleCSS, styles = classes }: Looks<typeof classes>) => (
  <span className={styleCSS && styles[styleCSS]}>∞</span>
);
