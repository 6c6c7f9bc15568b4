/** Which overlay and which popup show now: one of each at most. The others wait their turn. */
import { createSelector } from "@reduxjs/toolkit";
import type { List } from "immutable";
import { BonusSelectors } from "#bonuses/bonus-selectors.ts";
import type { RootState } from "#core/store/root-state.ts";
import { isPanelOpen } from "#game/screens/ui-game-state.ts";
import { isBetweenSpins } from "#game/session/ui-game-play-state.ts";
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

const selectOverlays = (state: RootState) => selectUi(state).get("overlays");
const selectPopups = (state: RootState) => selectUi(state).get("popups");
/** Over a game it stays until the player closes it, whatever the reels do meanwhile. */
const selectOnShow = (state: RootState) => selectUi(state).get("onShow");

/** What has waited for the end of a spin comes one by one, and after what celebrates the spin itself. */
function hasRoom(state: RootState) {
  const [overlays, popups, onShow] = [selectOverlays(state), selectPopups(state), selectOnShow(state)];
  return (
    isBetweenSpins(state) &&
    !overlays.some((overlay) => overlay === onShow.overlay || isCelebration(overlay)) &&
    !popups.some((popup) => popup === onShow.popup || isCalledPopup(popup))
  );
}

/** It answers what the player has done in the game, such as the thanks for a gift. */
const isCalledPopup = ({ type }: PopupEntry) =>
  PAGE_FILTERS.popups("GAME", type) && !SELF_COMING_POPUP_TYPES.includes(type);

const isCelebration = ({ type }: OverlayEntry) => POINTER_TRANSPARENT_OVERLAY_TYPES.includes(type);

/** What a level has opened or brought waits until the player has collected its bonus, or has tried to. */
const isLevelUpDue = (state: RootState) =>
  BonusSelectors.activeLevelUps(state).some(({ hasClaimFailed }) => !hasClaimFailed);

/** Among equals the newest. */
const chooseOverlay = (overlays: List<OverlayEntry>) =>
  overlays.filter(({ type }) => overlayRanks.has(type)).minBy(({ type }) => overlayRanks.get(type));

/** The open overlays that may show now. They count for the popups, too, whichever of them shows. */
const openOverlays = createSelector(
  [selectOverlays, PageSelectors.current, isPanelOpen, selectOnShow, hasRoom, isLevelUpDue],
  (overlays, page, isPanelOpen, onShow, hasRoom, isLevelUpDue) => {
    const open = overlays.filter(({ type }) => PAGE_FILTERS.overlays(page, type));
    const called = open.filter(({ type }) => !SELF_COMING_OVERLAY_TYPES.includes(type));
    if (page !== "GAME") return findUndisturbed(called) ? called : open;
    // Under a celebration the next touch would bet.
    if (isPanelOpen || !called.isEmpty()) return called;
    return open.filter((overlay) => {
      const { type } = overlay;
      if (overlay === onShow.overlay || !INGAME_SHOWABLE_OVERLAY_TYPES.includes(type)) return true;
      return hasRoom && !(isLevelUpDue && LAST_OVERLAY_TYPES.includes(type));
    });
  },
);

/** What the player is in the middle of. What comes by itself waits for it, as for the end of a spin. */
function findUndisturbed(overlays: List<OverlayEntry>): OverlayType | undefined {
  const type = chooseOverlay(overlays)?.type;
  return type && UNDISTURBED_OVERLAY_TYPES.includes(type) ? type : undefined;
}

const openPopups = createSelector(
  [selectPopups, openOverlays, PageSelectors.current, isPanelOpen, selectOnShow, hasRoom, isLevelUpDue],
  (popups, overlays, page, isPanelOpen, onShow, hasRoom, isLevelUpDue) => {
    const lasting = overlays.filterNot(waitsForPopups);
    const open = popups.filter((popup) => {
      const cover = popup === onShow.popup ? lasting : overlays;
      return PAGE_FILTERS.popups(page, popup.type) && !isHiddenUnder(cover, popup.type);
    });
    if (page !== "GAME") return open;
    const called = open.filter((popup) => isCalledPopup(popup) || answersSettings(overlays, popup.type));
    if (isPanelOpen || !called.isEmpty() || !overlays.every(isOfTheGame)) return called;
    return open.filter((popup) => {
      if (popup === onShow.popup || !INGAME_SHOWABLE_POPUP_TYPES.includes(popup.type)) return true;
      return hasRoom && !isLevelUpDue;
    });
  },
);

/** Also for one that no overlay lets show, once the player reads it. */
const waitsForPopups = ({ type }: OverlayEntry) => POPUP_SHY_OVERLAY_TYPES.includes(type);

/** Its intro may come to nothing. */
const isOfTheGame = (overlay: OverlayEntry) => overlay.type === "game-intro" || isCelebration(overlay);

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
  return shownPopup && chosen && waitsForPopups(chosen) ? undefined : chosen;
});
