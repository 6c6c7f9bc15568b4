/*
 * Draws a full ring from twelve hours upwards, and below that a spinner rotated by the share of
 * time left.
 */
import { SECONDS_PER_DAY } from "#core/time/time-constants.ts";
import classes from "./countdown-circle.module.css";

const FULL_CIRCLE_SECONDS = SECONDS_PER_DAY / 2;

type CountdownCircleProps = { secondsRemaining?: number; styleCSS: "xp" | "max-bet" };

/** How much of the last twelve hours is left. */
export function CountdownCircle({ secondsRemaining = FULL_CIRCLE_SECONDS, styleCSS }: CountdownCircleProps) {
  // The full circle is 43,200 seconds: 21,600 give 180 degrees, and 21,599 round down to 179,
  // where the mask changes.
  const angle = Math.floor((360 * secondsRemaining) / FULL_CIRCLE_SECONDS);
  return (
    <div className={classes[styleCSS]}>
      {secondsRemaining < FULL_CIRCLE_SECONDS ? (
        <div className={classes[angle < 180 ? "mask" : "mask-hide"]}>
          <div className={classes.spinner} style={{ transform: `rotate(${angle}deg)` }} />
        </div>
      ) : (
        <div className={classes.full} />
      )}
    </div>
  );
}
