import classes from "./icon-circle-checked.module.css";

/** Stands where the button stood that the player has used. */
export const IconCircleChecked = () => <div className={classes["icon-checked"]} />;
