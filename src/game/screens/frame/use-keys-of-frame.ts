import { useEffect } from "react";
import { slotFrame } from "#game/bridge/slot-frame.ts";

/** A click on the game takes the keyboard there. Where the app has the spin button, the space bar is the app's. */
export function useKeysOfFrame(isWanted: boolean) {
  useEffect(() => {
    if (!isWanted) return;
    const takeBack = () => {
      // The frame gets the focus only after the window has lost it.
      setTimeout(() => {
        if (document.activeElement === slotFrame()) slotFrame()?.blur();
      });
    };
    window.addEventListener("blur", takeBack);
    return () => window.removeEventListener("blur", takeBack);
  }, [isWanted]);
}
