import type { LookOf } from "#styles/looks.ts";
import classes from "./game-card-decoration.module.css";

/** A sticker on a card, or a wreath around it. */
export const GameCardDecoration = ({ styleCSS }: { styleCSS: LookOf<typeof classes> }) => (
  <div className={classes[styleCSS]} />
);
