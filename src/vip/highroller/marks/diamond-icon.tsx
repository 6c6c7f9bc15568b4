/*
 * Shows a bundle's level as a plain number, in the look that styleCSS picks.
 */
import type { LookOf } from "#styles/looks.ts";
import classes from "./diamond-icon.module.css";

type DiamondIconProps = { styleCSS: LookOf<typeof classes>; bundleLevel: number };

export const DiamondIcon = ({ styleCSS, bundleLevel }: DiamondIconProps) => (
  <div className={classes[styleCSS]}>{bundleLevel}</div>
);
