import { useEffect } from "react";
import type { ActiveSpecialDeal } from "#core/data/shop-records.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { UserVouchers } from "#shop/vouchers/user-vouchers-thunks.ts";
import { SpecialDealCountdown } from "./special-deal-countdown.tsx";
import classes from "./special-deal-icon.module.css";

/** Makes the button of a special deal shine, and tells how long there is time. */
export function SpecialDealIcon({ specialDeal }: { specialDeal: ActiveSpecialDeal }) {
  const dispatch = useAppDispatch();
  const { voucherId } = specialDeal;
  useEffect(() => void dispatch(UserVouchers.setVoucherSeen(voucherId)), [dispatch, voucherId]);
  return (
    <>
      <span className={classes.glow} />
      <SpecialDealCountdown styleCSS="top-bar" specialDeal={specialDeal} />
      <span className={classes.shine} />
    </>
  );
}
