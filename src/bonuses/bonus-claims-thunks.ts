/** What the player does with the bonuses that have come, and what the app does when their inputs change. */
import { ApiClient } from "#core/api/api-client.ts";
import { isApiError } from "#core/api/request.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { oneAtATime } from "#core/utils/one-at-a-time.ts";
import { Reminders } from "#device/notifications/reminders-thunks.ts";
import { InGameThunks } from "#game/session/in-game/in-game-thunks.ts";
import {
  bonusAlreadyClaimed,
  bonusBalancesReceive,
  bonusClaimError,
  bonusClaimStart,
  bonusClaimSuccess,
  timedBonusLoading,
} from "./bonus-actions.ts";
import { type BonusRecord, mapApiBonus } from "./bonus-records.ts";
import { BonusSelectors } from "./bonus-selectors.ts";
import type { ClaimAnswer } from "./bonuses-api.ts";
import { selectBonusEntities } from "./bonuses-state.ts";
import { fetchBonuses, receiveBonus, recountBonuses } from "./bonuses-thunks.ts";
import { fetchBonusesLater } from "./fetch-bonuses-later.ts";
import { shouldShowNewcomerLotteryBonus } from "./newcomer-lottery-selectors.ts";

/** Gives whether the bonus is the player's now. A second tap does nothing. */
export const claim =
  (bonusId: number, shouldShowSuccessFeedback = false): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const bonus = selectBonusEntities(getState()).get(bonusId);
    if (bonus?.claimState !== "CLAIMABLE") return false;
    dispatch(bonusClaimStart({ bonusId }));
    const answer = await claimAtServer(bonusId).catch((error) => dispatch(explain(bonus, error)));
    if (!answer) return false;

    const { user, footerType, nextBonus } = answer;
    dispatch(
      bonusClaimSuccess({
        bonusId,
        bonusType: bonus.type,
        user,
        footerType,
        shouldShowSuccessFeedback,
        bonusRecipeId: bonus.type === "recipe" ? bonus.bonusRecipeId : undefined,
        mysteryId: bonus.type === "mystery" ? bonus.mysteryId : undefined,
      }),
    );
    if (nextBonus) dispatch(receiveBonus(nextBonus));
    return true;
  };

/** One lost answer isn't worth a word: the bonus may well be paid, and the server pays it only once. */
const claimAtServer = (bonusId: number) =>
  ApiClient.claimBonus(bonusId).catch((error) => {
    if (!isApiError(error) || error.status || error.hasTimedOut) throw error;
    failedIds.add(bonusId);
    return ApiClient.claimBonus(bonusId);
  });

/** Claims that have failed here. The server may have heard them all the same. */
const failedIds = new Set<number>();

/** Tells the player why there is no bonus, unless there is one: what an earlier try has brought unnoticed. */
const explain =
  (bonus: BonusRecord, error: unknown): AppThunk<ClaimAnswer | undefined> =>
  (dispatch) => {
    const claimed = { bonusId: bonus.id, bonusType: bonus.type };
    const refusal = isApiError(error) ? error.serverInfo : {};
    if (refusal.type !== "already_claimed") {
      failedIds.add(bonus.id);
      dispatch(bonusClaimError(claimed));
      // The player is asked to try again, and finds the bonus under the message, or hears that it was paid. A story that
      // was left doesn't begin anew at once.
      fetchBonusesLater(bonus.type === "recipe" ? undefined : 1);
      return;
    }
    const user = refusal.balances ?? {};
    // There may be another one in its place by now.
    if (failedIds.has(bonus.id)) {
      dispatch(reconfigureTimedBonus({ shouldShowLoader: true }));
      return { user };
    }
    fetchBonusesLater(1);
    dispatch(bonusBalancesReceive({ user }));
    dispatch(bonusAlreadyClaimed({ ...claimed, bonus: refusal.bonus ? mapApiBonus(refusal.bonus) : bonus }));
  };

const claimById = (bonusId: number) => claim(bonusId, true);

/** The next one comes tomorrow, for one day more in a row. */
const claimDaily =
  (bonusId: number): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const bonus = selectBonusEntities(getState()).get(bonusId);
    const isClaimed = await dispatch(claimById(bonusId));
    if (isClaimed && bonus?.type === "daily")
      dispatch(Reminders.updateAfterClaimedDailyBonus(bonus.loginStreak));
    return isClaimed;
  };

/** On every spin for which the player has bet something. Who doesn't win hears nothing of it. */
const claimNewcomerLotteryIfTriggered = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const bonus = BonusSelectors.newcomerLottery(getState());
  if (!bonus || !shouldShowNewcomerLotteryBonus(getState())) return;
  if (!(await dispatch(claim(bonus.id)))) return;
  dispatch(InGameThunks.showOverlayIfCurrentlyPlayingGame("newcomer-lottery-bonus", { win: bonus.credits }));
};

/** A voucher becomes a bonus, unless the player has had that one. */
const startBonusRecipe = (bonusRecipeId: number, userVoucherId: number): AppThunk<Promise<void>> =>
  oneAtATime(`redeem voucher ${userVoucherId}`, async (dispatch) => {
    try {
      const { bonus } = await ApiClient.startBonusRecipe(bonusRecipeId, userVoucherId);
      dispatch(receiveBonus(bonus));
    } catch (error) {
      const { type, bonus } = isApiError(error) ? error.serverInfo : {};
      if (type !== "already_claimed" || !bonus) throw error;
      dispatch(bonusAlreadyClaimed({ bonusId: bonus.id, bonusType: bonus.type, bonus: mapApiBonus(bonus) }));
    }
  });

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
  claimDaily,
  claimMission: claimById,
  claimLeague: claimById,
  claimSlotTour: claimById,
  claimNewcomerLotteryIfTriggered,
  startBonusRecipe,
  reconfigureTimedBonus,
};
