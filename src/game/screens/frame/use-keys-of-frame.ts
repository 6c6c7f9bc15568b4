import { useEffect } from "react";
import { slotFrame } from "#game/bridge/slot-frame.ts";

/** The space bar spins, whatever was clicked last. It belongs to whoever has the spin button: the app, or the game. */
export function useKeysOfFrame(isPlayedFromApp: boolean) {
  useEffect(() => {
    const listening = new AbortController();
    const { signal } = listening;
    // What is clicked gets the focus, the frame only after the window has lost it.
    if (isPlayedFromApp) window.addEventListener("blur", () => setTimeout(takeKeys), { signal });
    else document.addEventListener("pointerup", () => setTimeout(giveKeys), { signal });
    return () => listening.abort();
  }, [isPlayedFromApp]);
}

function takeKeys() {
  if (document.activeElement === slotFrame()) slotFrame()?.blur();
}

/** Whoever goes from button to button by key goes on with it. */
function giveKeys() {
  if (!document.activeElement?.matches(":focus-visible")) slotFrame()?.focus({ preventScroll: true });
}
