import classes from "./console-background.module.css";

type ConsoleBackgroundProps = { backgroundColor?: string | null };

/** Goes on with the console's colour where a high screen has room left below it. */
export const ConsoleBackground = ({ backgroundColor }: ConsoleBackgroundProps) => (
  <div className={classes.band} style={{ backgroundColor: backgroundColor ?? undefined }} />
);
