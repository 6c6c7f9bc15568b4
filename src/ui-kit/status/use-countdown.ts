import { useEffect, useState } from "react";
import { type CountdownName, CountdownRegistry } from "#core/time/countdown-registry.ts";

type Countdown = {
  /** Without one the time stands still. */
  countdownKey: CountdownName | undefined;
  /** The seconds left, as long as no countdown runs. */
  initialValue: number;
};

/** The seconds left of a named countdown. They end at 0. */
export function useCountdown({ countdownKey, initialValue }: Countdown) {
  const [tick, setTick] = useState<{ countdownKey: CountdownName; secondsRemaining: number }>();
  useEffect(() => {
    if (!countdownKey) return;
    const follow = (secondsRemaining: number) => setTick({ countdownKey, secondsRemaining });
    CountdownRegistry.onUpdate(countdownKey, follow);
    return () => {
      CountdownRegistry.offUpdate(countdownKey, follow);
      setTick(undefined);
    };
  }, [countdownKey]);
  if (tick && tick.countdownKey === countdownKey) return tick.secondsRemaining;
  return (countdownKey && CountdownRegistry.getSecondsRemaining(countdownKey)) ?? initialValue;
}
