/** The player ends a highlight. */
import type { AppThunk } from "#core/store/root-state.ts";
import { highlightGameHide } from "#lobby/state/game-highlight-actions.ts";
import type { HighlightType } from "./highlights-records.ts";
import { HighlightsSlice, selectCurrent } from "./highlights-state.ts";

const { hideCurrent, hideGroup } = HighlightsSlice.actions;

/** Names the highlight, for a tap may be heard twice. */
const endWith =
  (hide: typeof hideCurrent | typeof hideGroup) =>
  (type: HighlightType): AppThunk =>
  (dispatch, getState) => {
    if (selectCurrent(getState())?.type !== type) return;
    // This one ends with the presentation of the game, for which the lobby has put its card in front.
    dispatch(type === "LOBBY_GAME" ? highlightGameHide() : hide());
  };

export const HighlightThunks = {
  /** With a tap on the element, which then does its usual job. */
  followCurrent: endWith(hideCurrent),
  /** With a tap beside the element. */
  leaveTour: endWith(hideGroup),
};
