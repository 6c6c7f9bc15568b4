import { useEffect, useEffectEvent } from "react";

/** Does something again and again while the component shows, so that players see how a contest goes on. */
export function useRepeated(intervalMs: number, act: () => void) {
  const actNow = useEffectEvent(act);
  useEffect(() => {
    const timer = setInterval(actNow, intervalMs);
    return () => clearInterval(timer);
  }, [intervalMs]);
}
