import type { LookOf } from "#styles/looks.ts";
import classes from "./new-avatar-figure.module.css";

/** Tells that a new avatar can be won. */
export const NewAvatarFigure = ({ styleCSS }: { styleCSS: LookOf<typeof classes> }) => (
  <div className={classes[styleCSS]} />
);
