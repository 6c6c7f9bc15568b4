import { useCallback, useEffect, useState } from "react";
import { BootupThunks } from "#app/start/bootup-thunks.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { randomBetween } from "#core/utils/random-utils.ts";

const LONGEST_WAIT_SECONDS = 300;

/**
 * Tries to start the app again, ever more seldom, and not without a network. `retry` does it at once.
 * After an outage thousands of apps wait: they don't all come back in the same second.
 */
export function useRetry(firstWaitSeconds: number) {
  const dispatch = useAppDispatch();
  const { isOnline } = useAppSelector(selectSystem);
  const [attempts, setAttempts] = useState(0);
  const [isTrying, setIsTrying] = useState(false);

  const retry = useCallback(async () => {
    setIsTrying(true);
    await dispatch(BootupThunks.continueBootup());
    setIsTrying(false);
    setAttempts((count) => count + 1);
  }, [dispatch]);

  useEffect(() => {
    if (!isOnline) return;
    const seconds = Math.min(firstWaitSeconds * 2 ** attempts, LONGEST_WAIT_SECONDS);
    const timer = setTimeout(retry, 1000 * seconds * randomBetween(1, 1.5));
    return () => clearTimeout(timer);
  }, [isOnline, attempts, firstWaitSeconds, retry]);

  return { retry, isTrying };
}
