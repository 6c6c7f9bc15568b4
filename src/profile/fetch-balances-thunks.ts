import { ApiClient } from "#core/api/api-client.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { selectGameStateName } from "#game/bridge/game-wrapper-state.ts";
import { currentUserBalancesReceive } from "./current-user-actions.ts";
import { selectCurrentUser } from "./current-user-state.ts";

type BonusesAnswer = Awaited<ReturnType<typeof ApiClient.fetchBonuses>>;

/**
 * The server tells with the bonuses what the player has. What else was told meanwhile may be newer than its answer, and a
 * win shows when the reels stand still.
 */
export const fetchBalances = (): AppThunk<Promise<BonusesAnswer>> => async (dispatch, getState) => {
  const before = selectCurrentUser(getState());
  const answer = await ApiClient.fetchBonuses();
  const isNewest = selectCurrentUser(getState()) === before && selectGameStateName(getState()) !== "Spinning";
  dispatch(currentUserBalancesReceive({ user: isNewest ? answer.user : {}, isNewest }));
  return answer;
};
