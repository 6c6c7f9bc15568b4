import type { LinkedSeriesName } from "#lobby/state/game-records.ts";
import classes from "./linked-jackpot-banner.module.css";

/** The name plate of a series of linked jackpots. */
export const LinkedJackpotBanner = ({ styleCSS }: { styleCSS: LinkedSeriesName }) => (
  <div className={classes[styleCSS]}>
    <div className={classes.background} />
    <div className={classes.logo} />
  </div>
);
