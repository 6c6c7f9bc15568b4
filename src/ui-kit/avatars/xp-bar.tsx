/*
 * Moves a fill through a bar by CSS transform and compares the new progress with the last one
 * reached to tell growth from a fall.
 */
import { useState } from "react";
import type { LookOf } from "#styles/looks.ts";
import classes from "./xp-bar.module.css";

type XpBarProps = {
  /** In percent. */
  progress: number;
  styleCSS: Exclude<LookOf<typeof classes>, "fill" | "sparkles">;
};

/** Sparkles follow the end of the fill while it grows. */
export function XpBar({ progress, styleCSS }: XpBarProps) {
  // Starts at the first progress, so nothing sparkles at first. From 20 to 60 it stays 20 until
  // the transition ends.
  const [reachedProgress, setReachedProgress] = useState(progress);
  return (
    <div className={classes[styleCSS]}>
      <div
        className={classes.fill}
        style={{ transform: `translateX(${progress - 100}%)` }}
        onTransitionEnd={() => setReachedProgress(progress)}
      >
        {progress > reachedProgress && <div className={classes.sparkles} />}
      </div>
    </div>
  );
}
