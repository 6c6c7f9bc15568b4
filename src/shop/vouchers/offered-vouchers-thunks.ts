/** Vouchers that are there for everybody, for a while: each player gets one of their own. */
import { highlightSpecialTour } from "#competitions/slot-tours/slot-tours-actions.ts";
import { ApiClient } from "#core/api/api-client.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { VoucherTarget } from "../shop-records.ts";
import { UserVouchers } from "./user-vouchers-thunks.ts";
import { VoucherSelectors } from "./voucher-selectors.ts";

/** Settles when each has come or failed. One that fails is tried again when the offers change. */
export const createUserVoucherForAvailabilities = (): AppThunk<Promise<unknown>> => (dispatch, getState) => {
  const voucherIds = VoucherSelectors.selectAvailabilityIdsWithoutVoucher(getState());
  return Promise.allSettled(voucherIds.map((voucherId) => dispatch(createUserVoucher(voucherId))));
};

const createUserVoucher =
  (voucherId: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { userVoucher } = await ApiClient.createUserVoucherFromId(voucherId);
    const { type, id } = userVoucher.target;
    if (type === VoucherTarget.SLOT_TOUR) dispatch(pointOutTour(id));
    await dispatch(UserVouchers.receiveUserVoucher({ apiUserVoucher: userVoucher }));
  };

/** Where tours begin, the new one is marked. */
export const pointOutTour =
  (slotTourId: number): AppThunk =>
  (dispatch) => {
    dispatch(highlightSpecialTour({ highlightSpecialTourId: slotTourId }));
  };
