import { useEffect } from "react";
import { calculateSecondsUntil } from "#core/api/server-clock.ts";
import { type CountdownName, CountdownRegistry } from "#core/time/countdown-registry.ts";
import { useCountdown } from "./use-countdown.ts";

/** The seconds left until an end that only screens count down to. */
export function useSecondsUntil(endsAt: string | number, countdownKey: CountdownName) {
  useEffect(() => {
    const seconds = calculateSecondsUntil(endsAt);
    if (seconds > 0) CountdownRegistry.register(countdownKey, seconds);
  }, [countdownKey, endsAt]);
  return useCountdown({ countdownKey, initialValue: calculateSecondsUntil(endsAt) });
}
