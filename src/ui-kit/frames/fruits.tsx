import classes from "./fruits.module.css";

/** Fruits and sparkles at both sides of a box. */
export const Fruits = () => (
  <>
    <div className={classes["side-fruits"]} />
    <div className={classes.sparkles} />
  </>
);
