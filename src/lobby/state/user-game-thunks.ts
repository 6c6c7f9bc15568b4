import { ApiClient } from "#core/api/api-client.ts";
import { mapApiUserGame } from "#core/data/game-records.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { selectGamePlayGameId } from "#game/session/game-play-state.ts";
import { UserGamesSlice } from "./user-games-state.ts";

const { receive, pointsGained, highrollerLevelReached } = UserGamesSlice.actions;

/** Without an answer the player's progress stays as it was known. */
const fetchUserGame =
  (gameId: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    try {
      const userGame = mapApiUserGame((await ApiClient.fetchUserGame(gameId)).userGame);
      dispatch(receive({ userGame, currentlyPlayingGameId: selectGamePlayGameId(getState()) }));
    } catch {}
  };

export const UserGameThunks = {
  fetchUserGame,
  receiveHighrollerLevelReached: highrollerLevelReached,
  receiveUserGameUpdate: pointsGained,
};
