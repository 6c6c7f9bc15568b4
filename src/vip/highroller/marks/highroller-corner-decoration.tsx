import classes from "./highroller-corner-decoration.module.css";

/** Diamonds in the lower corners of a screen for high rollers. */
export const HighrollerCornerDecoration = () => (
  <>
    <div className={classes.left} />
    <div className={classes.right} />
  </>
);
