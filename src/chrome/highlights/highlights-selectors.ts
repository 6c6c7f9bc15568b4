import type { RootState } from "#core/store/root-state.ts";
import { isGameEmbedded } from "#game/session/game-play-state.ts";
import { overlay, popup } from "#overlays/shown-selectors.ts";
import { selectCurrent } from "./highlights-state.ts";

/** What lies over the page also covers the element, so the highlight waits until that is gone, as it waits for the lobby. */
export function selectVisibleHighlight(state: RootState) {
  const highlight = selectCurrent(state);
  if (!highlight || popup(state)) return;
  const isCovered = overlay(state) ? !highlight.settings?.isShownAboveOverlay : isGameEmbedded(state);
  return isCovered ? undefined : highlight;
}
