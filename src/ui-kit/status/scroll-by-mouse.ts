/** Lets a mouse scroll a strip sideways: with its wheel, and by dragging as a finger does. Returns the way to stop. */
export function scrollByMouse(strip: HTMLElement) {
  const listening = new AbortController();
  const listen = { signal: listening.signal, passive: true };

  // Several turns of the wheel in a row add up, while the strip is still on its way.
  let goal: number | undefined;
  strip.addEventListener("scrollend", () => (goal = undefined), listen);
  strip.addEventListener(
    "wheel",
    ({ deltaX, deltaY }) => {
      // A touchpad moves the strip itself when the fingers go sideways.
      if (Math.abs(deltaX) >= Math.abs(deltaY)) return;
      const end = strip.scrollWidth - strip.clientWidth;
      goal = Math.min(end, Math.max(0, (goal ?? strip.scrollLeft) + deltaY));
      strip.scrollTo({ left: goal, behavior: "smooth" });
    },
    listen,
  );

  let grip: number | undefined;
  strip.addEventListener(
    "pointerdown",
    ({ pointerType, clientX }) => {
      if (pointerType === "mouse") grip = strip.scrollLeft + clientX;
    },
    listen,
  );
  strip.addEventListener(
    "pointermove",
    ({ pointerType, buttons, clientX }) => {
      if (pointerType !== "mouse") return;
      // The button may have been released elsewhere.
      if (!buttons) grip = undefined;
      if (grip !== undefined) strip.scrollLeft = grip - clientX;
    },
    listen,
  );
  return () => listening.abort();
}
