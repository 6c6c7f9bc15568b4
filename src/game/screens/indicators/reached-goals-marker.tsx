import classes from "./reached-goals-marker.module.css";

const flags = [classes["flag-1"], classes["flag-2"], classes["flag-3"], classes["flag-4"]];

/** A flag for the goals that are reached. From the fourth on it stays the same. */
export const ReachedGoalsMarker = ({ goalsReached }: { goalsReached: number }) => (
  <div className={flags[Math.min(goalsReached, flags.length) - 1]} />
);
