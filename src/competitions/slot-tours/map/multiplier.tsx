import classes from "./multiplier.module.css";

const looks = [classes["multi-1"], classes["multi-2"], classes["multi-3"], classes["multi-4"]];

/** How the bonus has grown with the goals that are reached. */
export const Multiplier = ({ step }: { step: number }) => (
  <div className={looks[Math.min(step, looks.length) - 1]} />
);
