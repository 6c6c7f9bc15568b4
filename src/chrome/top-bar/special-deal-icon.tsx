import type { ActiveSpecialDeal } from "#shop/shop-records.ts";
import { useSeenVoucher } from "#shop/vouchers/use-seen-voucher.ts";
import { SpecialDealCountdown } from "./special-deal-countdown.tsx";
import classes from "./special-deal-icon.module.css";

/** Makes the button of a special deal shine, and tells how long there is time. */
export function SpecialDealIcon({ specialDeal }: { specialDeal: ActiveSpecialDeal }) {
  useSeenVoucher(specialDeal.voucherId);
  return (
    <>
      <span className={classes.glow} />
      <SpecialDealCountdown styleCSS="top-bar" specialDeal={specialDeal} />
      <span className={classes.shine} />
    </>
  );
}
