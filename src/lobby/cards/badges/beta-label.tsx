import classes from "./beta-label.module.css";

/** Marks a game that players may try before it is finished. */
export const BetaLabel = () => <div className={classes["beta-label"]} />;
