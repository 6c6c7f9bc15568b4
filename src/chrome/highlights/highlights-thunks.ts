/** The player ends a highlight. */
import type { AppThunk } from "#core/store/root-state.ts";
import { highlightGameHide } from "#lobby/state/game-highlight-actions.ts";
import { HighlightsSlice, selectCurrent } from "./highlights-state.ts";

const { hideCurrent, hideGroup } = HighlightsSlice.actions;

const endWith = (hide: typeof hideCurrent | typeof hideGroup) => (): AppThunk => (dispatch, getState) => {
  // This one ends with the presentation of the game, for which the lobby has put its card in front.
  const isGamePresented = selectCurrent(getState())?.type === "LOBBY_GAME";
  dispatch(isGamePresented ? highlightGameHide() : hide());
};

export const HighlightThunks = {
  /** With a tap on the element, which then does its usual job. */
  followCurrent: endWith(hideCurrent),
  /** With a tap beside the element. */
  leaveTour: endWith(hideGroup),
};
