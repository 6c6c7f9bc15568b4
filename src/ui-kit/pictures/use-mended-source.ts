import { useEffect, useState } from "react";
import { keepTrying } from "#device/images/keep-trying.ts";
import { loadPicture } from "#device/images/load-picture.ts";

/**
 * A picture can fail on a bad line, also one that was there before: browsers throw away what they need room for. It has no
 * source until it can be loaded again.
 */
export function useMendedSource(src: string | undefined) {
  const [brokenSrc, setBrokenSrc] = useState<string>();
  const isBroken = src !== undefined && src === brokenSrc;
  useEffect(() => {
    if (!src || !isBroken) return;
    let isShown = true;
    void keepTrying(
      () => loadPicture(src),
      () => isShown,
    ).then((isThere) => isThere && setBrokenSrc(undefined));
    return () => {
      isShown = false;
    };
  }, [src, isBroken]);
  return { source: isBroken ? undefined : src, onError: () => setBrokenSrc(src) };
}
