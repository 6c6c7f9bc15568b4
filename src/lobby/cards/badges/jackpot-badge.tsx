import type { LookOf } from "#styles/looks.ts";
import classes from "./jackpot-badge.module.css";

/** Games of linked jackpots have the ribbon of their series. */
export const JackpotBadge = ({ styleCSS = "default" }: { styleCSS?: LookOf<typeof classes> }) => (
  <div className={classes[styleCSS]} />
);
