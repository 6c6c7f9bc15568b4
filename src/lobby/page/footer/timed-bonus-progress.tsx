import type { BonusRecord } from "#bonuses/bonus-records.ts";
import classes from "./progress.module.css";

interface TimedBonusProgressProps {
  bonus: BonusRecord<"timed"> | undefined;
  isTimedBonusClaimable: boolean;
  secondsRemaining: number;
  numberOfBulbs: number;
}

/** An arc of lightbulbs that fills up while the next bonus comes closer. The newest one blinks. */
export function TimedBonusProgress({
  bonus,
  isTimedBonusClaimable,
  secondsRemaining,
  numberOfBulbs,
}: TimedBonusProgressProps) {
  const progress = bonus ? 1 - secondsRemaining / bonus.intervalSeconds : 0;
  const litCount = Math.ceil(progress * numberOfBulbs);
  const lightOf = (bulb: number) => {
    if (isTimedBonusClaimable) return classes["blink-start-on"];
    if (bulb === litCount) return classes["blink-start-off"];
    return bulb < litCount ? classes.active : undefined;
  };
  return Array.from({ length: numberOfBulbs }, (_, index) => {
    const light = lightOf(index + 1);
    return (
      // biome-ignore lint/suspicious/noArrayIndexKey: a bulb is nothing but its place
      <div key={index} className={classes.lightbulb}>
        {light && <div className={light} />}
      </div>
    );
  });
}
