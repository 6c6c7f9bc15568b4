/**
 * The browser's back button, as an app's player expects it: it closes what lies on top instead of leaving.
 * An entry of our own in the page's history takes the press. It is laid when the player touches the app, so
 * someone who presses the button twice in a row gets away.
 */
const ENTRY = "back-button";
const hasEntry = () => history.state === ENTRY;

/** With each touch: it does nothing while the last entry is still there. */
export const layEntry = () => {
  if (!hasEntry()) history.pushState(ENTRY, "");
};

export function listenToBackButton(onPress: () => void) {
  window.addEventListener("pointerdown", layEntry);
  window.addEventListener("keydown", layEntry);
  window.addEventListener("popstate", () => {
    if (!hasEntry()) onPress();
  });
}

/**
 * Closes the window if it was opened for the app alone, else goes back to where the player came from.
 * The touch that asked for it has laid our entry, so the page before the app is two steps back.
 */
export function leavePage() {
  window.close();
  if (history.length > 2) history.go(-2);
  else location.replace("about:blank");
}
