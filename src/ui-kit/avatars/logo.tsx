/*
 * Draws an empty span; its look comes entirely from CSS.
 */
import type { LookOf } from "#styles/looks.ts";
import classes from "./logo.module.css";

export const Logo = ({ styleCSS }: { styleCSS: LookOf<typeof classes> }) => (
  <span className={classes[styleCSS]} />
);
