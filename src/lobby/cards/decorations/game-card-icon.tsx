import type { LookOf } from "#styles/looks.ts";
import classes from "./game-card-icon.module.css";

/** Lies over the card of a game that this device can't run, or that is out of a contest. */
export const GameCardIcon = ({ styleCSS = "device" }: { styleCSS?: LookOf<typeof classes> }) => (
  <div className={classes[styleCSS]} />
);
