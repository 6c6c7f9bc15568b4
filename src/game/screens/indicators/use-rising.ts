import { useEffect, useRef, useState } from "react";

const CELEBRATION_MS = 1000;

interface Progress {
  /** In percent of the goal. */
  percentage?: number;
  isBonusReady: boolean;
}

/** True for a moment whenever the goal has come nearer. The first step isn't news, and a bonus that is taken ends it. */
export function useRising({ percentage, isBonusReady }: Progress) {
  /** Each time another one, which begins the moment anew. */
  const [rise, setRise] = useState<symbol>();
  const before = useRef<Progress>({ isBonusReady });
  useEffect(() => {
    const last = before.current;
    before.current = { percentage, isBonusReady };
    if (last.isBonusReady && !isBonusReady) setRise(undefined);
    if (last.percentage && percentage && percentage > last.percentage) setRise(Symbol());
  }, [percentage, isBonusReady]);
  useEffect(() => {
    if (!rise) return;
    const timer = setTimeout(setRise, CELEBRATION_MS, undefined);
    return () => clearTimeout(timer);
  }, [rise]);
  return rise !== undefined;
}
