/*
 * An empty element; whatever is seen comes from its class.
 */
import classes from "./bouncing-credits.module.css";

export const BouncingCredits = () => <div className={classes.animation} />;
