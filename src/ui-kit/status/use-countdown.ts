import { useEffect, useState } from "react";
import { type CountdownName, CountdownRegistry } from "#core/time/countdown-registry.ts";

/** The seconds left of a named countdown. Until its next tick they are the initial value. */
export function useCountdown({
  countdownKey,
  initialValue,
}: {
  countdownKey: CountdownName;
  initialValue: number;
}) {
  const [secondsRemaining, setSecondsRemaining] = useState(initialValue);
  useEffect(() => {
    CountdownRegistry.onUpdate(countdownKey, setSecondsRemaining);
    return () => CountdownRegistry.offUpdate(countdownKey, setSecondsRemaining);
  }, [countdownKey]);
  return secondsRemaining;
}
