/** The device's back button. It does what players expect of it: away with what lies on top, and nothing lost by that. */
import type { AppThunk } from "#core/store/root-state.ts";
import { selectIsVideoAdShowing } from "#device/video-ads/video-ads-state.ts";
import { GameWrapper } from "#game/bridge/game-wrapper.ts";
import { selectGameWrapper } from "#game/bridge/game-wrapper-state.ts";
import { CurrentGameSelectors } from "#game/session/current-game-selectors.ts";
import { PageSelectors } from "#overlays/page-selectors.ts";
import { overlay, popup } from "#overlays/shown-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { type Dialog, OpenDialogs } from "#ui-kit/dialogs/dialogs.ts";
import { TooltipActions } from "../tooltips/tooltip-thunks.ts";
import { leaveOverlay } from "./leave-overlay-thunks.ts";
import { leavePopup } from "./leave-popup-thunks.ts";

export const handleBackButton = (): AppThunk => (dispatch, getState) => {
  const state = getState();
  if (selectIsVideoAdShowing(state)) return;
  dispatch(TooltipActions.hideAll());
  const dialog = OpenDialogs.current();
  const shownPopup = popup(state);
  const shownOverlay = overlay(state);
  if (dialog) answerNo(dialog);
  else if (shownPopup) dispatch(leavePopup(shownPopup));
  else if (shownOverlay) dispatch(leaveOverlay(shownOverlay));
  else dispatch(leavePage());
};

/** What only tells something is read then. */
const answerNo = ({ canCancel, cancel, confirm }: Dialog) => (canCancel ? cancel() : confirm(""));

/** There is nothing behind the pages that come before the lobby. */
const leavePage = (): AppThunk => (dispatch, getState) => {
  const state = getState();
  const page = PageSelectors.current(state);
  if (page === "LOBBY") dispatch(UiActions.showPopup("quit-app"));
  if (page !== "GAME") return;
  if (selectGameWrapper(state).gameState?.name === "PaytableShown") {
    GameWrapper.togglePaytable();
  } else {
    const gameTitle = CurrentGameSelectors.currentlyPlaying(state)?.title ?? "";
    dispatch(UiActions.showPopup("game-leave-confirmation", { gameTitle }));
  }
};
