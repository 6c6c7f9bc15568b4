import classes from "./divider.module.css";

/** Begins a section of a list: its name runs up the edge of a light band behind the first cards. */
export const Divider = ({ label }: { label: string }) => (
  <div className={classes.divider}>
    <div className={classes.band} />
    <div className={classes.label}>{label}</div>
  </div>
);
