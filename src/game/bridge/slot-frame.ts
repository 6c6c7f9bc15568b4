/** The element that the game runs in. */

export const slotFrame = () => document.querySelector<HTMLIFrameElement>("iframe#slot");

/** The game may run in a frame within its frame. These few properties can be read of foreign pages too. */
const isOrHolds = (frame: Window, sender: MessageEventSource): sender is Window => {
  if (frame === sender) return true;
  for (let place = 0; place < frame.length; place++) {
    const inner = frame[place];
    if (inner && isOrHolds(inner, sender)) return true;
  }
  return false;
};

/** The window that a message comes from, if it is the game's: any page can post messages to the app. */
export function gameWindowOf({ source }: MessageEvent) {
  const slot = slotFrame()?.contentWindow;
  return slot && source && isOrHolds(slot, source) ? source : undefined;
}
