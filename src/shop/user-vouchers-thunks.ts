/*
 * Keeps the player's vouchers in step with the server. Fetched vouchers go into the state one by
 * one, then a countdown is set for the next expiry and bonus recipes that were already begun are
 * taken up again. Marking a voucher as seen sends it to the server and stores the voucher that
 * comes back.
 */
import { ApiClient } from "#core/api/api-client.ts";
import { isApiError } from "#core/api/request.ts";
import { mapApiUserVoucher, VoucherState } from "#core/data/shop-records.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { CountdownRegistry } from "#core/time/countdown-registry.ts";
import { selectCurrentUserId } from "#profile/current-user-state.ts";
import { SpecialDealHelpers } from "./special-deal-selectors.ts";
import { userVoucherReceive, vouchersUpdateTime } from "./voucher-actions.ts";
import { VoucherSelectors } from "./voucher-selectors.ts";
import { selectVouchersById } from "./vouchers-state.ts";

const fetchUserVouchers = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const userId = selectCurrentUserId(getState());
  const { userVouchers } = await ApiClient.fetchUserVouchers();
  // The player may have changed during the request; these vouchers would then land in someone
  // else's state.
  if (selectCurrentUserId(getState()) !== userId) return;
  const vouchers = userVouchers.map(mapApiUserVoucher);
  for (const voucher of vouchers) dispatch(userVoucherReceive({ voucher }));
  // Comes after the loop, because the next expiry is worked out from the vouchers in the state.
  dispatch(updateTime());
  const recipes = [...VoucherSelectors.selectBonusRecipeVouchersByTargetId(getState())];
  const begun = recipes.filter(([, { state }]) => state === VoucherState.SEEN);
  if (!begun.length) return;
  // The lobby can do without this code.
  const { beginBonusRecipe } = await import("#bonuses/recipes/open-bonus-recipe-thunks.ts");
  // One recipe that fails neither stops the others nor makes the whole fetch fail.
  await Promise.allSettled(begun.map(([recipeId, { id }]) => dispatch(beginBonusRecipe(recipeId, id))));
};

/** Vouchers expire one after the other. */
const updateTime = (): AppThunk => (dispatch, getState) => {
  dispatch(vouchersUpdateTime({ updatedAt: ApiClient.getServerDate() }));
  const secondsRemaining = VoucherSelectors.selectSecondsUntilNextVoucherExpiry(getState());
  // With 90 seconds left the countdown runs for 90; with nothing left to expire none is started.
  if (secondsRemaining > 0) CountdownRegistry.register("VOUCHERS", secondsRemaining);
};

/** Several places may show what a voucher opens; the server hears of it once. */
const sentIds = new Set<number>();

const setVoucherSeen =
  (userVoucherId: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const voucher = selectVouchersById(getState()).get(userVoucherId);
    // A voucher that isn't in the state stops here too, as undefined is not ASSIGNED.
    if (voucher?.state !== VoucherState.ASSIGNED || sentIds.has(userVoucherId)) return;
    // Noted before the request, so that a second call during the wait ends at the check above.
    sentIds.add(userVoucherId);

    // A refusal tells what has become of the voucher.
    const { userVoucher } = await ApiClient.setVoucherSeen(userVoucherId).catch((error) =>
      isApiError(error) ? error.serverInfo : {},
    );
    if (!userVoucher) return;
    dispatch(userVoucherReceive({ voucher: mapApiUserVoucher(userVoucher) }));

    // Read only after the dispatch, so the countdown uses the expiry from the server's answer.
    const deal = VoucherSelectors.selectSpecialDealVouchers(getState()).find(
      ({ id }) => id === userVoucherId,
    );
    if (!deal) return;
    const secondsRemaining = ApiClient.calculateSecondsUntil(deal.expiresAt);
    CountdownRegistry.register(SpecialDealHelpers.getCountdownKey(deal.target), secondsRemaining);
  };

export const UserVouchers = { fetchUserVouchers, updateTime, setVoucherSeen };
