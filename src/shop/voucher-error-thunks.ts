import { ApiClient } from "#core/api/api-client.ts";
import { isApiError } from "#core/api/request.ts";
import { mapApiUserVoucher, VoucherTarget } from "#core/data/shop-records.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { voucherCreateError } from "./voucher-actions.ts";
import { isVoucherUsable } from "./voucher-selectors.ts";

/** Gives whether the error tells what has become of a voucher. The player hears of it when that one is over. */
export const checkAndHandleVoucherError =
  (error: unknown): AppThunk<boolean> =>
  (dispatch) => {
    const { type, userVoucher } = isApiError(error) && error.status === 403 ? error.serverInfo : {};
    if (type !== "not_redeemable" || !userVoucher) return false;
    const voucher = mapApiUserVoucher(userVoucher);
    const { id: userVoucherId, state: voucherState, target } = voucher;
    const voucherTarget = Object.values(VoucherTarget).find((known) => known === target.type);
    if (voucherTarget && !isVoucherUsable(voucher, ApiClient.getServerDate())) {
      dispatch(voucherCreateError({ userVoucherId, voucherTarget, voucherState }));
    }
    return true;
  };
