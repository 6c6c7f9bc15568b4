import { ApiClient } from "#core/api/api-client.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { UserGamesSlice } from "#lobby/state/user-games-state.ts";

/** Those that are open for good, whatever the player's level. */
export const fetchPurchasedGames = (): AppThunk<Promise<void>> => async (dispatch) => {
  const answer = await ApiClient.fetchUnlockedGames().catch(() => undefined);
  if (answer) dispatch(UserGamesSlice.actions.deprecatedUnlockedGamesReceive(answer));
};
