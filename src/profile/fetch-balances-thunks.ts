import { ApiClient } from "#core/api/api-client.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { currentUserBalancesReceive } from "./current-user-actions.ts";
import { selectCurrentUser } from "./current-user-state.ts";

type BonusesAnswer = Awaited<ReturnType<typeof ApiClient.fetchBonuses>>;

/** What the player has, the server tells with the bonuses. What was told meanwhile may be newer: then it is asked again. */
export const fetchBalances = (): AppThunk<Promise<BonusesAnswer>> => async (dispatch, getState) => {
  const before = selectCurrentUser(getState());
  const answer = await ApiClient.fetchBonuses();
  const isNewest = selectCurrentUser(getState()) === before;
  dispatch(currentUserBalancesReceive({ user: isNewest ? answer.user : {} }));
  return answer;
};
