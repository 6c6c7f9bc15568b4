import type { LookOf } from "#styles/looks.ts";
import classes from "./game-card-glow.module.css";

/** The light around a game that is being played, or that the player should look at. */
export const GameCardGlow = ({ styleCSS = "card" }: { styleCSS?: LookOf<typeof classes> }) => (
  <div className={classes[styleCSS]} />
);
