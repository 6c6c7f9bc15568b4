/*
 * Draws three empty spans inside one whose class names both the series and the card's shape.
 */
import type { LinkedSeriesName } from "#lobby/state/game-records.ts";
import classes from "./frame-animation.module.css";

export type LinkedGameCardSize = "portrait" | "square";

interface FrameAnimationProps {
  styleCSS: LinkedSeriesName;
  /**
   * Joined to the series with a hyphen: `runeVault` and `square` give the class
   * `runeVault-square`.
   */
  linkedGameCardSize: LinkedGameCardSize;
}

/** The moving border of a linked jackpot's card. */
export const FrameAnimation = ({ styleCSS, linkedGameCardSize }: FrameAnimationProps) => (
  <span className={classes[`${styleCSS}-${linkedGameCardSize}`]}>
    <span />
    <span />
    <span />
  </span>
);
