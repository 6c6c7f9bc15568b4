import { ApiClient } from "#core/api/api-client.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { AnswerOrder } from "#core/utils/answer-order.ts";
import { selectGamePlayGameId } from "#game/session/game-play-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { mapApiUserGame } from "./game-records.ts";
import { selectGameById } from "./game-state.ts";
import { selectUserGameById, UserGamesSlice } from "./user-games-state.ts";

const { receive, pointsGained, highrollerLevelReached } = UserGamesSlice.actions;

/** By game. An answer that the news of a new level has overtaken is asked for again. */
const answers = new AnswerOrder();

/** Without an answer the player's progress stays as it was known. */
const fetchUserGame =
  (gameId: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const takeAnswer = answers.ask(gameId);
    try {
      const userGame = mapApiUserGame((await ApiClient.fetchUserGame(gameId)).userGame);
      if (!takeAnswer()) return await dispatch(fetchUserGame(gameId));
      dispatch(receive({ userGame, currentlyPlayingGameId: selectGamePlayGameId(getState()) }));
    } catch {}
  };

/** The running game goes on as it is; the player is shown the way to its new level. */
const receiveHighrollerLevelReached =
  (reached: { gameId: number; highrollerLevel: number }): AppThunk =>
  (dispatch, getState) => {
    answers.hear(reached.gameId);
    dispatch(highrollerLevelReached(reached));
    if (selectGamePlayGameId(getState()) !== reached.gameId) return;
    dispatch(UiActions.showPopup("highlight-game-highroller-levelup"));
  };

/** The running game may have reached a level of which nobody has told the app. */
const catchUpWithHighrollerLevel = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const gameId = selectGamePlayGameId(getState());
  if (!selectGameById(gameId)(getState())?.hasHighrollerLevels) return;
  const readLevel = () => selectUserGameById(gameId)(getState())?.highrollerLevel ?? 0;
  const knownLevel = readLevel();
  await dispatch(fetchUserGame(gameId));
  const highrollerLevel = readLevel();
  if (highrollerLevel > knownLevel) dispatch(receiveHighrollerLevelReached({ gameId, highrollerLevel }));
};

export const UserGameThunks = {
  fetchUserGame,
  catchUpWithHighrollerLevel,
  receiveHighrollerLevelReached,
  receiveUserGameUpdate: pointsGained,
};
