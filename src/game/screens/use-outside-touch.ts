import { useEffect, useEffectEvent } from "react";
import { notePress } from "#ui-kit/controls/use-touch.ts";

/**
 * Closes a panel when the player touches anything but it. `inside` also names the controls that open it: they close it
 * themselves. Touches of the game don't reach the page; the bridge tells of them.
 */
export function useOutsideTouch(isOpen: boolean, inside: string, close: () => void) {
  const onTouch = useEffectEvent(({ target }: PointerEvent) => {
    if (!(target instanceof Element) || target.closest(inside)) return;
    notePress();
    close();
  });
  useEffect(() => {
    if (!isOpen) return;
    const listening = new AbortController();
    document.addEventListener("pointerdown", onTouch, { signal: listening.signal });
    return () => listening.abort();
  }, [isOpen]);
}
