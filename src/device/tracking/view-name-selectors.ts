/*
 * Turns what is on the screen into a single name. A popup wins over an overlay, and an overlay
 * over the page beneath. Only an overlay's name gets further parts, which tabsOf reads from the
 * same state.
 */
import { BonusSelectors } from "#bonuses/bonus-selectors.ts";
import type { RootState } from "#core/store/root-state.ts";
import { PageSelectors } from "#overlays/page-selectors.ts";
import { overlay, popup } from "#overlays/shown-selectors.ts";
import type { OverlayType } from "#overlays/ui-records.ts";
import { selectUi } from "#overlays/ui-state.ts";

/** What the player sees on top, as "popup:xp", "overlay:player-profile:friends:active" or "page:lobby". */
export function getCurrentViewName(state: RootState) {
  const shownPopup = popup(state);
  if (shownPopup) return `popup:${shownPopup.type}`;
  const shownOverlay = overlay(state);
  if (!shownOverlay) return `page:${PageSelectors.current(state).toLowerCase()}`;
  return ["overlay", shownOverlay.type, ...tabsOf(shownOverlay.type, state)].join(":");
}

/** The open tab, and what is open within it. */
function tabsOf(type: OverlayType, state: RootState): string[] {
  // Tabs of several overlays are kept side by side, so the type decides which of them belongs in
  // the name.
  const { playerProfile, friends, screenshotGallery, vipLounge } = selectUi(state).get("navigationTab");
  switch (type) {
    case "player-profile":
      if (playerProfile === "friends") return [playerProfile, friends];
      if (playerProfile === "screenshot_gallery") return [playerProfile, screenshotGallery];
      return [playerProfile];
    case "vip-lounge": {
      const hasBonus = vipLounge === "status" && BonusSelectors.vip(state);
      // The empty part keeps a place free before the bonus: joined, this gives
      // "overlay:vip-lounge:status::hasvipbonus".
      return hasBonus ? [vipLounge, "", "hasvipbonus"] : [vipLounge];
    }
    case "team-missions-no-member":
      return [state.get("uiTeams").get("navigationTab").noMember];
    case "team-overview-tabs":
      return [state.get("uiTeams").get("navigationTab").member];
    default:
      // Adds no part, so the name ends with the overlay's type.
      return [];
  }
}
