/** What the player does with the bonuses that have come, and what the app does when their inputs change. */
import { ApiClient } from "#core/api/api-client.ts";
import { isApiError, isServerOut } from "#core/api/request.ts";
import { askUntilHeard } from "#core/api/send-until-heard.ts";
import { getServerDate } from "#core/api/server-clock.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { readServerTime } from "#core/time/server-dates.ts";
import { InGameThunks } from "#game/session/in-game/in-game-thunks.ts";
import {
  bonusAlreadyClaimed,
  bonusBalancesReceive,
  bonusClaimError,
  bonusClaimStart,
  bonusClaimSuccess,
  bonusGone,
  timedBonusLoading,
} from "./bonus-actions.ts";
import { type BonusRecord, mapApiBonus, noticeOf } from "./bonus-records.ts";
import { BonusSelectors } from "./bonus-selectors.ts";
import type { ClaimAnswer } from "./bonuses-api.ts";
import { selectBonusEntities } from "./bonuses-state.ts";
import { fetchBonuses, receiveBonus, recountBonuses } from "./bonuses-thunks.ts";
import { fetchBonusesLater } from "./fetch-bonuses-later.ts";
import { followBonus } from "./follow-bonus-thunks.ts";
import { shouldShowNewcomerLotteryBonus } from "./newcomer-lottery-selectors.ts";

/** Gives whether the bonus is the player's now. A second tap does nothing. */
export const claim =
  (bonusId: number, shouldShowSuccessFeedback = false): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const bonus = selectBonusEntities(getState()).get(bonusId);
    if (bonus?.claimState !== "CLAIMABLE") return false;
    dispatch(bonusClaimStart({ bonusId }));
    let mayBePaidSince = bonus.hasClaimFailed ? 0 : getServerDate();
    const noteDoubt = () => {
      mayBePaidSince = 0;
    };
    const answer = await askUntilHeard(() => ApiClient.claimBonus(bonusId), noteDoubt).catch((error) =>
      dispatch(explain(bonus, error, mayBePaidSince)),
    );
    if (!answer) return false;

    const { nextBonus, ...success } = answer;
    dispatch(bonusClaimSuccess({ ...success, ...noticeOf(bonus), shouldShowSuccessFeedback }));
    dispatch(followBonus(bonus));
    if (nextBonus) dispatch(receiveBonus(nextBonus, getState()));
    return true;
  };

/**
 * Tells the player why there is no bonus, unless there is one: what an earlier try has brought unnoticed. Browsers, too,
 * send a request once more when its line breaks, and tell nobody: then it was claimed since it was asked for.
 */
const explain =
  (bonus: BonusRecord, error: unknown, mayBePaidSince: number): AppThunk<ClaimAnswer | undefined> =>
  (dispatch) => {
    const refusal = isApiError(error) ? error.serverInfo : {};
    if (refusal.type !== "already_claimed") {
      dispatch(bonusClaimError({ ...noticeOf(bonus), isRefused: isApiError(error) && !isServerOut(error) }));
      // Whoever can try again finds the bonus under the message, or hears that it was paid. A story that was left doesn't
      // begin anew at once.
      fetchBonusesLater(bonus.type === "recipe" ? undefined : 1);
      return;
    }
    const user = refusal.balances ?? {};
    // There may be another one in its place by now.
    if (readServerTime(refusal.bonus?.claimedAt ?? 0) >= mayBePaidSince) {
      dispatch(reconfigureTimedBonus({ shouldShowLoader: true }));
      return { user };
    }
    fetchBonusesLater(1);
    dispatch(bonusBalancesReceive({ user }));
    dispatch(tellClaimed(bonus, refusal.bonus && mapApiBonus(refusal.bonus)));
  };

/** The server knows when it was. */
const tellClaimed =
  (bonus: BonusRecord, claimed = bonus): AppThunk =>
  (dispatch) => {
    dispatch(bonusAlreadyClaimed({ ...noticeOf(bonus), bonus: claimed }));
    dispatch(followBonus(bonus));
  };

const claimById = (bonusId: number) => claim(bonusId, true);

/** On every spin for which the player has bet something. Who doesn't win hears nothing of it. */
const claimNewcomerLotteryIfTriggered = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const bonus = BonusSelectors.newcomerLottery(getState());
  if (!bonus || !shouldShowNewcomerLotteryBonus(getState())) return;
  if (!(await dispatch(claim(bonus.id)))) return;
  dispatch(InGameThunks.showOverlayIfCurrentlyPlayingGame("newcomer-lottery-bonus", { win: bonus.credits }));
};

/** A voucher becomes a bonus, unless the player has had that one. Who has asked for it hears so. */
const startBonusRecipe =
  (bonusRecipeId: number, userVoucherId: number, isAskedFor = true): AppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      const { bonus } = await ApiClient.startBonusRecipe(bonusRecipeId, userVoucherId);
      dispatch(receiveBonus(bonus));
    } catch (error) {
      const { type, bonus } = isApiError(error) ? error.serverInfo : {};
      if (type !== "already_claimed" || !bonus) throw error;
      const claimed = mapApiBonus(bonus);
      dispatch(isAskedFor ? tellClaimed(claimed) : bonusGone(noticeOf(claimed)));
    }
  };

/** The player has done something that changes what the timed bonus brings, or when. */
const reconfigureTimedBonus =
  ({ shouldShowLoader = false } = {}): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (shouldShowLoader) dispatch(timedBonusLoading({ isLoading: true }));
    await dispatch(recountBonuses());
    dispatch(timedBonusLoading({ isLoading: false }));
  };

export const BonusClaims = {
  fetch: fetchBonuses,
  receive: receiveBonus,
  claimById,
  claimDaily: claimById,
  claimMission: claimById,
  claimLeague: claimById,
  claimSlotTour: claimById,
  claimNewcomerLotteryIfTriggered,
  startBonusRecipe,
  reconfigureTimedBonus,
};
