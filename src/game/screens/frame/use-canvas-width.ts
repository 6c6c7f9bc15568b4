import { useEffect, useState } from "react";
import { slotFrame } from "#game/bridge/slot-frame.ts";

/** How wide the game draws, in whole pixels. Unknown of games from elsewhere, whose page can't be read. */
export function useCanvasWidth(isWanted: boolean) {
  const [canvasWidth, setCanvasWidth] = useState<number>();
  useEffect(() => {
    const canvas = isWanted && slotFrame()?.contentDocument?.querySelector("canvas");
    if (!canvas) return;
    const observer = new ResizeObserver(() =>
      setCanvasWidth(Math.ceil(canvas.getBoundingClientRect().width)),
    );
    observer.observe(canvas);
    return () => {
      observer.disconnect();
      setCanvasWidth(undefined);
    };
  }, [isWanted]);
  return canvasWidth;
}
