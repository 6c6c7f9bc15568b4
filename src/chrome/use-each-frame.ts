import { useEffect, useEffectEvent } from "react";

/** For what points at an element: the screen may still be moving into its place, or be scrolled. */
export function useEachFrame(isWanted: boolean, act: () => void) {
  const onFrame = useEffectEvent(act);
  useEffect(() => {
    if (!isWanted) return;
    const follow = () => {
      onFrame();
      frame = requestAnimationFrame(follow);
    };
    let frame = requestAnimationFrame(follow);
    return () => cancelAnimationFrame(frame);
  }, [isWanted]);
}
