/** So long a strip is on its way after a turn of the wheel, at the most. Not every browser tells of the end. */
const WAY_MS = 600;

/** Lets a mouse scroll a strip sideways: with its wheel, and by dragging as a finger does. Returns the way to stop. */
export function scrollByMouse(strip: HTMLElement) {
  const listening = new AbortController();
  const listen = { signal: listening.signal, passive: true };

  // Several turns of the wheel in a row add up, while the strip is still on its way.
  let goal = 0;
  let arrival = 0;
  strip.addEventListener(
    "wheel",
    ({ deltaX, deltaY, timeStamp }) => {
      // A touchpad moves the strip itself when the fingers go sideways.
      if (Math.abs(deltaX) >= Math.abs(deltaY)) return;
      const start = timeStamp < arrival ? goal : strip.scrollLeft;
      const end = strip.scrollWidth - strip.clientWidth;
      goal = Math.min(end, Math.max(0, start + deltaY));
      arrival = timeStamp + WAY_MS;
      strip.scrollTo({ left: goal, behavior: "smooth" });
    },
    listen,
  );

  let grip: number | undefined;
  strip.addEventListener(
    "pointerdown",
    ({ pointerType, clientX }) => {
      if (pointerType !== "mouse") return;
      grip = strip.scrollLeft + clientX;
      arrival = 0;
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
