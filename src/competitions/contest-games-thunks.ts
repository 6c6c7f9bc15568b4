/** What contests between games ask of the lobby. */
import type { AppThunk } from "#core/store/root-state.ts";
import { GameListThunks } from "#lobby/state/game-list-thunks.ts";
import { selectGamesEntities } from "#lobby/state/game-state.ts";
import { loadAvailabilities } from "#shop/availabilities/availabilities-thunks.ts";

/** A contest may be about games that the lobby hasn't loaded. It is asked for often, so the others aren't loaded anew. */
export const fetchUnknownGames =
  (gameIds: readonly number[]): AppThunk<Promise<unknown>> =>
  (dispatch, getState) => {
    const known = selectGamesEntities(getState());
    return dispatch(GameListThunks.fetchGamesByIds({ gameIds: gameIds.filter((gameId) => !known[gameId]) }));
  };

/** The winner's prize is among the offers, and the result opens games to others than before, or takes them away. */
export const fetchPrizes =
  (gameIds: readonly number[]): AppThunk<Promise<unknown>> =>
  (dispatch) =>
    Promise.all([dispatch(loadAvailabilities()), dispatch(GameListThunks.refreshListedGames(gameIds))]);
