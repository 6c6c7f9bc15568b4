/** What wears this class shows in no picture of the screen: buttons, and news about something else. */
export const HIDE_FOR_SCREENSHOT = "hide-for-screenshot";

/** Not quite nothing: it must stay drawn, or the browser draws it late afterwards. */
export function hideForScreenshot(isHidden: boolean) {
  for (const element of document.querySelectorAll<HTMLElement>(`.${HIDE_FOR_SCREENSHOT}`))
    element.style.opacity = isHidden ? "0.01" : "1";
}
