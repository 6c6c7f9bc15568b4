import type { LookOf } from "#styles/looks.ts";
import classes from "./bonus-headline.module.css";

/** A painted title, or what belongs to one. */
export const BonusHeadline = ({ styleCSS }: { styleCSS: LookOf<typeof classes> }) => (
  <div className={classes[styleCSS]} />
);

/** Such a title is better painted. */
export const stringContainsBonusText = (text: string) => /bonus|μπόνους/i.test(text);
