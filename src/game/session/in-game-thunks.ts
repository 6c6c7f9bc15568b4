import type { AppThunk } from "#core/store/root-state.ts";
import { selectGameWrapper } from "#game/bridge/game-wrapper-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { CurrentGameSelectors } from "./current-game-selectors.ts";
import { GameSessionThunks } from "./game-session-thunks.ts";

/** Free games that have begun would be lost, so the player is asked first. */
const leaveGame = (): AppThunk => (dispatch, getState) => {
  const { isInBonusGame, freeGamesState } = selectGameWrapper(getState());
  if (isInBonusGame && freeGamesState === "start") {
    const gameTitle = CurrentGameSelectors.currentlyPlaying(getState())?.title ?? "";
    dispatch(UiActions.showPopup("game-leave-confirmation", { gameTitle }));
  } else {
    dispatch(GameSessionThunks.leave());
  }
};

export const InGameThunks = { leaveGame };
