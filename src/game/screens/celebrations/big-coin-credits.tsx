import { useLayoutEffect, useRef } from "react";
import { formatCredits } from "#core/i18n/formats.ts";
import { SoundPlayer } from "#device/sound/sound-player.ts";
import classes from "./big-coin-credits.module.css";

export const RUNNING_CREDITS_DURATION_IN_MILLISECONDS = 2500;
const STEP_MS = 60;

type BigCoinCreditsProps = { totalCredits: number; shouldPlaySound?: boolean };

/** Counts up to the credits that were won, ever more slowly. */
export function BigCoinCredits({ totalCredits, shouldPlaySound = false }: BigCoinCreditsProps) {
  const amount = useRef<HTMLSpanElement>(null);
  useLayoutEffect(() => {
    const start = performance.now();
    // Only the letters change, and not in each frame: all that moves meanwhile does so without the page.
    const advance = () => {
      const left = Math.max(0, 1 - (performance.now() - start) / RUNNING_CREDITS_DURATION_IN_MILLISECONDS);
      if (amount.current)
        amount.current.textContent = formatCredits(Math.round(totalCredits * (1 - left ** 3)));
      if (left === 0) clearInterval(timer);
    };
    const timer = setInterval(advance, STEP_MS);
    return () => clearInterval(timer);
  }, [totalCredits]);
  useLayoutEffect(() => {
    if (shouldPlaySound) SoundPlayer.playAppSound("count_up");
  }, [shouldPlaySound]);
  return (
    <span className={classes.credits}>
      <span ref={amount} />
      {/* Keeps the room that the amount will need. */}
      <span>{formatCredits(totalCredits)}</span>
    </span>
  );
}
