/** Opens and closes overlays and popups, and chooses tabs. All take effect before `dispatch` returns. */
import { fetchBonusesLater } from "#bonuses/fetch-bonuses-later.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { GAME_CLOSING_POPUP_TYPES } from "./place-lists.ts";
import { overlay, popup } from "./shown-selectors.ts";
import {
  navigationTabChange,
  overlayHide,
  overlayShow,
  popupHide,
  popupShow,
  uiHideAll,
} from "./ui-actions.ts";
import { forOverlay, forPopup } from "./ui-entries.ts";
import { selectUi } from "./ui-state.ts";

const hideCurrentOverlay = (): AppThunk => (dispatch, getState) => {
  const shown = overlay(getState());
  if (shown) dispatch(overlayHide(shown));
};

const hideCurrentPopup = (): AppThunk => (dispatch, getState) => {
  const shown = popup(getState());
  if (shown) dispatch(popupHide(shown));
};

/** On the way to the lobby: what was about the page that is left means nothing there. */
const hideNotImportantPopups = (): AppThunk => (dispatch, getState) => {
  for (const open of selectUi(getState()).get("popups")) {
    if (GAME_CLOSING_POPUP_TYPES.includes(open.type)) dispatch(popupHide(open));
  }
};

/** Clears the way to a game. A bonus that was offered there is offered again. */
const hideAll =
  ({ closeGamePopups }: { closeGamePopups: boolean }): AppThunk =>
  (dispatch, getState) => {
    if (selectUi(getState()).get("overlays").size) fetchBonusesLater();
    dispatch(uiHideAll({ closeGamePopups }));
  };

export const UiActions = {
  showPopup: forPopup(popupShow),
  /** Takes the data that the popup was opened with, as `hideOverlay` does. Hiding what isn't open does nothing. */
  hidePopup: forPopup(popupHide),
  showOverlay: forOverlay(overlayShow),
  hideOverlay: forOverlay(overlayHide),
  hideCurrentOverlay,
  hideCurrentPopup,
  hideNotImportantPopups,
  hideAll,
  changeNavigationTab: navigationTabChange,
};
