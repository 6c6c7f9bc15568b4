import classes from "./characters.module.css";

/** The two hosts of the house, on both sides of a popup. */
export const Characters = () => <div className={classes.characters} />;
