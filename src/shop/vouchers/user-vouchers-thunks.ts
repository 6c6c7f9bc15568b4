/** How the player's vouchers come, with what each of them opens, and how they grow old. */
import { MysteryCountdownKeys } from "#bonuses/mysteries/mysteries-records.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { isApiError } from "#core/api/request.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { type CountdownName, CountdownRegistry } from "#core/time/countdown-registry.ts";
import { lookUp } from "#core/utils/shapes.ts";
import { SpecialDealHelpers } from "../deals/special-deal-selectors.ts";
import {
  type ApiUserVoucher,
  mapApiUserVoucher,
  type UserVoucherRecord,
  VoucherState,
  VoucherTarget,
} from "../shop-records.ts";
import { userVoucherReceive, vouchersUpdateTime } from "./voucher-actions.ts";
import { checkAndHandleVoucherError } from "./voucher-error-thunks.ts";
import { isVoucherUsable, VoucherSelectors } from "./voucher-selectors.ts";
import { selectVouchersById } from "./vouchers-state.ts";

/** Settles when all that the vouchers open is there, or when there was no answer. */
const fetchUserVouchers = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const known = selectVouchersById(getState());
  const answer = await ApiClient.fetchUserVouchers().catch(() => undefined);
  if (!answer) return;
  // What has become of a voucher since the question is newer than the answer.
  const current = selectVouchersById(getState());
  const vouchers = answer.userVouchers.filter(
    ({ id, state }) => current.get(id) === known.get(id) || current.get(id)?.state === state,
  );
  await Promise.all(vouchers.map((apiUserVoucher) => dispatch(receiveUserVoucher({ apiUserVoucher }))));
};

interface Receipt {
  apiUserVoucher: ApiUserVoucher;
  /** What it opens is there already. */
  onlyUpdateVoucherInState?: boolean;
}

const receiveUserVoucher =
  ({ apiUserVoucher, onlyUpdateVoucherInState = false }: Receipt): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const voucher = mapApiUserVoucher(apiUserVoucher);
    dispatch(userVoucherReceive({ voucher }));
    dispatch(updateTime());
    if (!isVoucherUsable(voucher, ApiClient.getServerDate())) return;
    if (voucher.state === VoucherState.SEEN) countDown(voucher);
    if (onlyUpdateVoucherInState) return;
    try {
      const { fetchOffer } = await import("./voucher-offers-thunks.ts");
      await dispatch(fetchOffer(voucher));
    } catch {
      // What doesn't come now has another chance at the next login.
    }
  };

const countdownKeys: { readonly [Type in VoucherTarget]?: (target: { id: number }) => CountdownName } = {
  [VoucherTarget.SPECIAL_DEAL_COINPACK]: SpecialDealHelpers.getCountdownKey,
  [VoucherTarget.SPECIAL_DEAL_TICKET]: SpecialDealHelpers.getCountdownKey,
  [VoucherTarget.MYSTERY]: MysteryCountdownKeys.getCountdownKey,
};

/** Once the player has seen an offer, its time runs before the player's eyes. */
function countDown({ target, expiresAt }: UserVoucherRecord) {
  const getCountdownKey = lookUp(countdownKeys, target.type);
  if (!getCountdownKey) return;
  CountdownRegistry.register(getCountdownKey(target), ApiClient.calculateSecondsUntil(expiresAt));
}

/** Runs again when the next voucher ends. */
const updateTime = (): AppThunk => (dispatch, getState) => {
  dispatch(vouchersUpdateTime({ updatedAt: ApiClient.getServerDate() }));
  const seconds = VoucherSelectors.selectSecondsUntilNextVoucherExpiry(getState());
  if (seconds) CountdownRegistry.register("VOUCHERS", seconds);
};

/**
 * Several places may show what a voucher opens; the server hears of it once. Settles when it has answered. Without an
 * answer the voucher stays as it is, and may be reported again.
 */
const setVoucherSeen =
  (userVoucherId: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (selectVouchersById(getState()).get(userVoucherId)?.state !== VoucherState.ASSIGNED) return;
    // A refusal tells what has become of the voucher.
    const { userVoucher } = await ApiClient.setVoucherSeen(userVoucherId).catch((error) =>
      isApiError(error) ? error.serverInfo : {},
    );
    if (!userVoucher) return;
    await dispatch(receiveUserVoucher({ apiUserVoucher: userVoucher, onlyUpdateVoucherInState: true }));
  };

export const UserVouchers = {
  fetchUserVouchers,
  receiveUserVoucher,
  updateTime,
  setVoucherSeen,
  checkAndHandleError: checkAndHandleVoucherError,
};
