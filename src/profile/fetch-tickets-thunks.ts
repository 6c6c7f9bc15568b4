import { bonusBalancesReceive } from "#bonuses/bonus-actions.ts";
import { ApiClient } from "#core/api/api-client.ts";
import type { AppThunk } from "#core/store/root-state.ts";

/**
 * For a player who may have paid with them, when only the answer was lost. The server tells them with the bonuses. The
 * credits may belong to a round whose reels still turn.
 */
export const fetchTickets = (): AppThunk<Promise<void>> => async (dispatch) => {
  const { tickets } = (await ApiClient.fetchBonuses()).user;
  dispatch(bonusBalancesReceive({ user: { tickets } }));
};
