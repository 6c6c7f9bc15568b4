/** Which overlay and which popup show now: one of each at most. The others wait their turn. */
import { createSelector } from "@reduxjs/toolkit";
import type { List, Set } from "immutable";
import type { RootState } from "#core/store/root-state.ts";
import { isPanelOpen } from "#game/screens/ui-game-state.ts";
import {
  buildOverlayIngameShowableKey,
  buildPopupIngameShowableKey,
} from "#game/session/in-game/ingame-showable-keys.ts";
import { selectIngameShowables } from "#game/session/ui-game-play-state.ts";
import { PageSelectors } from "./page-selectors.ts";
import {
  HIGH_PRIORITY_POPUP_TYPES,
  INGAME_SHOWABLE_OVERLAY_TYPES,
  INGAME_SHOWABLE_POPUP_TYPES,
  KNOWN_OVERLAY_TYPES,
  LAST_OVERLAY_TYPES,
  LOW_PRIORITY_POPUP_TYPES,
  NORMAL_PRIORITY_POPUP_TYPES,
  PAGE_FILTERS,
  POINTER_TRANSPARENT_OVERLAY_TYPES,
  POPUP_SHY_OVERLAY_TYPES,
  POPUPS_HIDDEN_UNDER_OVERLAYS,
  POPUPS_HIDDEN_UNDER_OVERLAYS_EXCEPT_PREFERENCES,
  PRIORITY_OVERLAY_TYPES,
  SELF_COMING_OVERLAY_TYPES,
  SELF_COMING_POPUP_TYPES,
  TOP_PRIORITY_POPUP_TYPES,
  UNDISTURBED_OVERLAY_TYPES,
} from "./place-lists.ts";
import { POPUP_PLACES } from "./popup-places.ts";
import type { OverlayEntry, OverlayType, PopupEntry, PopupType } from "./ui-records.ts";
import { selectUi } from "./ui-state.ts";

/** Types rank in the order of the first list, then all those of the second alike, then in the order of the last. */
const rankTypes = <Type>(first: readonly Type[], alike: readonly Type[], last: readonly Type[]) =>
  new Map([
    ...first.map((type, rank) => [type, rank] as const),
    ...alike.map((type) => [type, first.length] as const),
    ...last.map((type, rank) => [type, first.length + 1 + rank] as const),
  ]);

const overlayRanks = rankTypes(PRIORITY_OVERLAY_TYPES, KNOWN_OVERLAY_TYPES, LAST_OVERLAY_TYPES);
const popupRanks = rankTypes(
  [...TOP_PRIORITY_POPUP_TYPES, ...HIGH_PRIORITY_POPUP_TYPES],
  NORMAL_PRIORITY_POPUP_TYPES,
  LOW_PRIORITY_POPUP_TYPES,
);

/** Among equals the newest. */
const chooseOverlay = (overlays: List<OverlayEntry>) =>
  overlays.filter(({ type }) => overlayRanks.has(type)).minBy(({ type }) => overlayRanks.get(type));

/** The open overlays that may show now. They count for the popups, too, whichever of them shows. */
const openOverlays = createSelector(
  [
    (state: RootState) => selectUi(state).get("overlays"),
    PageSelectors.current,
    selectIngameShowables,
    isPanelOpen,
  ],
  (overlays, page, letIn, isPanelOpen) => {
    const open = overlays.filter(
      (overlay) =>
        PAGE_FILTERS.overlays(page, overlay.type) && (page !== "GAME" || isOverlayLetIn(overlay, letIn)),
    );
    const called = open.filter(({ type }) => !SELF_COMING_OVERLAY_TYPES.includes(type));
    // Over a game it waits for all that the player has opened: under a celebration the next touch would bet.
    const mustWait = page === "GAME" ? isPanelOpen || !called.isEmpty() : findUndisturbed(called);
    return mustWait ? called : open;
  },
);

/** What the player is in the middle of. What comes by itself waits for it, as for the end of a spin. */
function findUndisturbed(overlays: List<OverlayEntry>): OverlayType | undefined {
  const type = chooseOverlay(overlays)?.type;
  return type && UNDISTURBED_OVERLAY_TYPES.includes(type) ? type : undefined;
}

/** What comes by itself must not cover the reels in mid-spin: the game lets it in between two spins. */
function isOverlayLetIn(overlay: OverlayEntry, letIn: Set<string>) {
  if (overlay.type === "level-up") {
    return letIn.has(buildOverlayIngameShowableKey(overlay.type, overlay.data.bonusId));
  }
  return (
    !INGAME_SHOWABLE_OVERLAY_TYPES.includes(overlay.type) ||
    letIn.has(buildOverlayIngameShowableKey(overlay.type))
  );
}

const openPopups = createSelector(
  [
    (state: RootState) => selectUi(state).get("popups"),
    openOverlays,
    PageSelectors.current,
    selectIngameShowables,
    isPanelOpen,
  ],
  (popups, overlays, page, letIn, isPanelOpen) => {
    const open = popups.filter(
      ({ type }) =>
        PAGE_FILTERS.popups(page, type) &&
        !isHiddenUnder(overlays, type) &&
        (page !== "GAME" || isPopupLetIn(type, letIn) || answersSettings(overlays, type)),
    );
    if (page !== "GAME") return open;
    const called = open.filter(
      ({ type }) => !SELF_COMING_POPUP_TYPES.includes(type) || answersSettings(overlays, type),
    );
    const mustWait = isPanelOpen || !called.isEmpty() || overlays.some(({ type }) => !isOfTheGame(type));
    return mustWait ? called : open;
  },
);

const isPopupLetIn = (type: PopupType, letIn: Set<string>) =>
  !INGAME_SHOWABLE_POPUP_TYPES.includes(type) || letIn.has(buildPopupIngameShowableKey(type));

/** Its celebrations, and its intro: it may come to nothing. */
const isOfTheGame = (type: OverlayType) =>
  type === "game-intro" || POINTER_TRANSPARENT_OVERLAY_TYPES.includes(type);

/** A code that the player types into the settings is answered at once, also during a game. */
const answersSettings = (overlays: List<OverlayEntry>, type: PopupType) =>
  overlays.first()?.type === "preferences" && POPUPS_HIDDEN_UNDER_OVERLAYS_EXCEPT_PREFERENCES.includes(type);

function isHiddenUnder(overlays: List<OverlayEntry>, type: PopupType) {
  if (overlays.isEmpty()) return false;
  if (POPUPS_HIDDEN_UNDER_OVERLAYS.includes(type)) return true;
  if (POPUPS_HIDDEN_UNDER_OVERLAYS_EXCEPT_PREFERENCES.includes(type)) return !answersSettings(overlays, type);
  const place: readonly string[] = POPUP_PLACES[type];
  const undisturbed = INGAME_SHOWABLE_POPUP_TYPES.includes(type) ? findUndisturbed(overlays) : undefined;
  return (
    (undisturbed !== undefined && !place.includes(`over ${undisturbed}`)) ||
    overlays.some((overlay) => place.includes(`not over ${overlay.type}`))
  );
}

/** Among equals the newest. */
export const popup = createSelector([openPopups], (popups) =>
  popups.filter(({ type }) => popupRanks.has(type)).minBy(rankPopup),
);

function rankPopup(popup: PopupEntry) {
  const rank = popupRanks.get(popup.type) ?? Number.POSITIVE_INFINITY;
  // A purchase that has failed comes before those that may still be delivered.
  const hasFailed = popup.type === "purchase-continuable" && popup.data.hasFailed;
  return hasFailed ? rank - 0.1 : rank;
}

export const overlay = createSelector([openOverlays, popup], (overlays, shownPopup) => {
  const chosen = chooseOverlay(overlays);
  const mustWait = shownPopup && chosen && POPUP_SHY_OVERLAY_TYPES.includes(chosen.type);
  return mustWait ? undefined : chosen;
});
