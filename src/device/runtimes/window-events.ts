/** The events that the page's window reports alike on every platform. */
import { deviceEvents } from "../device-events.ts";

export function listenToWindow() {
  window.addEventListener("resize", () => deviceEvents.emit("RESIZE"));
  // Older phones don't know the orientation; a turned screen is a resized one there.
  screen.orientation?.addEventListener("change", () =>
    deviceEvents.emit("SCREEN_ORIENTATION_CHANGE", screen.orientation.type),
  );
  window.addEventListener("pagehide", ({ persisted }) => {
    // A page that the browser keeps for the way back goes on later: that is a pause, not the end.
    if (!persisted) deviceEvents.emit("APP_UNLOAD");
  });
}
