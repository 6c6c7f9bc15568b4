import { ApiClient } from "#core/api/api-client.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { GameWrapper } from "#game/bridge/game-wrapper.ts";
import { selectGameWrapper } from "#game/bridge/game-wrapper-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { CurrentGameSelectors } from "./current-game-selectors.ts";
import { selectGamePlayGameId } from "./game-play-state.ts";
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

/** The game has lost its server, and the player wants to go on. */
const reconnect = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  dispatch(UiActions.hidePopup("error-game-connection"));
  const gameId = selectGamePlayGameId(getState());
  const isResumable = await ApiClient.fetchIsGameSessionResumable(gameId).catch(() => false);
  if (isResumable) GameWrapper.reconnect();
  else dispatch(GameSessionThunks.leaveAndOfferAgain());
};

export const InGameThunks = { leaveGame, reconnect };
