import type { AppThunk } from "#core/store/root-state.ts";
import { GameListThunks } from "#lobby/state/game-list-thunks.ts";
import { selectGamesEntities } from "#lobby/state/game-state.ts";

/** A contest may be about games that the lobby hasn't loaded. It is asked for often, so the others aren't loaded anew. */
export const fetchUnknownGames =
  (gameIds: readonly number[]): AppThunk<Promise<unknown>> =>
  (dispatch, getState) => {
    const known = selectGamesEntities(getState());
    return dispatch(GameListThunks.fetchGamesByIds({ gameIds: gameIds.filter((gameId) => !known[gameId]) }));
  };
