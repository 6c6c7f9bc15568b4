import { bonusBalancesReceive } from "#bonuses/bonus-actions.ts";
import { ApiClient } from "#core/api/api-client.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { selectCurrentUserId } from "./current-user-state.ts";

/**
 * For a player who may have paid with them, when only the answer was lost. The server tells them with the bonuses. The
 * credits may belong to a round whose reels still turn.
 */
export const fetchTickets = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const userId = selectCurrentUserId(getState());
  const { tickets } = (await ApiClient.fetchBonuses()).user;
  if (selectCurrentUserId(getState()) === userId) dispatch(bonusBalancesReceive({ user: { tickets } }));
};
