import { useEffect } from "react";
import { useAppDispatch } from "#core/store/hooks.ts";
import { UserVouchers } from "./user-vouchers-thunks.ts";

/** The player sees what the voucher brings: from now on its time runs. */
export function useSeenVoucher(voucherId: number) {
  const dispatch = useAppDispatch();
  useEffect(() => void dispatch(UserVouchers.setVoucherSeen(voucherId)), [dispatch, voucherId]);
}
