import { useEffect, useReducer } from "react";
import { cacheImage, findCachedUrl } from "./image-cache.ts";
import { keepTrying } from "./keep-trying.ts";

/** The local address of a picture of the server; nothing until there is a copy of it. */
export function useCachedUrl(url: string | undefined, cachePath: string | undefined) {
  const [, drawAgain] = useReducer((count: number) => count + 1, 0);
  const cachedUrl = url && cachePath ? findCachedUrl(url, cachePath) : undefined;

  useEffect(() => {
    if (!url || !cachePath || cachedUrl) return;
    let isShown = true;
    // The placeholder stays until the line is there again.
    void keepTrying(
      () => cacheImage(url, cachePath),
      () => isShown,
    ).then((isThere) => isThere && drawAgain());
    return () => {
      isShown = false;
    };
  }, [url, cachePath, cachedUrl]);

  return cachedUrl;
}
