/*
 * Defines the actions by which thunks report vouchers, the passing of their time and the redeeming
 * of codes to the store.
 */
import { createAction } from "@reduxjs/toolkit";
import type { UserVoucherRecord, VoucherState, VoucherTarget } from "../shop-records.ts";

export const userVoucherReceive = createAction<{ voucher: UserVoucherRecord }>("USER_VOUCHER_RECEIVE");
/**
 * Sent for a voucher of a known target that can't be used any more.
 */
export const voucherCreateError = createAction<{
  userVoucherId: number;
  voucherTarget: VoucherTarget;
  voucherState: VoucherState;
}>("VOUCHER_CREATE_ERROR");
/**
 * Carries the server's time, not the device's.
 */
export const vouchersUpdateTime = createAction<{ updatedAt: number }>("VOUCHERS_UPDATE_TIME");

/** A code that the player has typed in. */
export const bonusCodeRedeemStart = createAction<{ bonusCode: string }>("BONUS_CODE_REDEEM_START");
export const bonusCodeRedeemError = createAction<{ bonusCode: string }>("BONUS_CODE_REDEEM_ERROR");
/**
 * Follows success and failure alike, after any error action.
 */
export const bonusCodeRedeemFinish = createAction<{ bonusCode: string }>("BONUS_CODE_REDEEM_FINISH");
