import classes from "./shared-micro-badges.module.css";

/** Tells on the corner of a list's entry what became of its small button's action. */
export const Badges = ({ styleCSS }: { styleCSS: "loading" | "waiting" | "error" }) => (
  <div className={classes[styleCSS]} />
);
