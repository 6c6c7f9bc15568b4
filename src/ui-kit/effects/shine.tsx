import classes from "./shine.module.css";

/** A burst of rays behind a popup. */
export const Shine = () => <i className={classes.shine} />;
