import { ApiClient } from "#core/api/api-client.ts";
import { isApiError } from "#core/api/request.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { mapApiUserVoucher, type UserVoucherRecord } from "../shop-records.ts";
import { voucherCreateError } from "./voucher-actions.ts";
import { isVoucherTarget, isVoucherUsable } from "./voucher-selectors.ts";

/** Gives whether the error tells what has become of a voucher. The player hears of it when that one is over. */
export const checkAndHandleVoucherError =
  (error: unknown): AppThunk<boolean> =>
  (dispatch) => {
    const { type, userVoucher } = isApiError(error) && error.status === 403 ? error.serverInfo : {};
    if (type !== "not_redeemable" || !userVoucher) return false;
    dispatch(explainWhenOver(mapApiUserVoucher(userVoucher)));
    return true;
  };

/** Gives whether it is. */
export const explainWhenOver =
  (voucher: UserVoucherRecord): AppThunk<boolean> =>
  (dispatch) => {
    const { id: userVoucherId, state: voucherState, target } = voucher;
    if (!isVoucherTarget(target.type) || isVoucherUsable(voucher, ApiClient.getServerDate())) return false;
    dispatch(voucherCreateError({ userVoucherId, voucherTarget: target.type, voucherState }));
    return true;
  };
