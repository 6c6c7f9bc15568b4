import { useEffect, useReducer } from "react";
import { wait } from "#core/time/wait.ts";
import { cacheImage, findCachedUrl } from "./image-cache.ts";

/** Each pause is twice as long as the one before, up to the longest. */
const FIRST_PAUSE_MS = 2000;
const LONGEST_PAUSE_MS = 30_000;

/** The local address of a picture of the server; nothing until there is a copy of it. */
export function useCachedUrl(url: string | undefined, cachePath: string | undefined) {
  const [, drawAgain] = useReducer((count: number) => count + 1, 0);
  const cachedUrl = url && cachePath ? findCachedUrl(url, cachePath) : undefined;

  useEffect(() => {
    if (!url || !cachePath || cachedUrl) return;
    let isShown = true;
    // The placeholder stays until the line is there again.
    const fetch = async (pauseMs: number): Promise<void> => {
      try {
        await cacheImage(url, cachePath);
      } catch {
        await wait(pauseMs);
        return isShown ? fetch(Math.min(2 * pauseMs, LONGEST_PAUSE_MS)) : undefined;
      }
      if (isShown) drawAgain();
    };
    void fetch(FIRST_PAUSE_MS);
    return () => {
      isShown = false;
    };
  }, [url, cachePath, cachedUrl]);

  return cachedUrl;
}
