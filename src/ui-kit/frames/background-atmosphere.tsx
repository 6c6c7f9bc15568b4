import classes from "./background-atmosphere.module.css";

/** Makes what lies under it look as if drawn on old paper. */
export const BackgroundAtmosphere = () => <div className={classes.atmosphere} />;
