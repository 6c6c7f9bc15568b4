import type { ReactNode } from "react";
import type { LookOf } from "#styles/looks.ts";
import { VipPointsBadge } from "#vip/badges/vip-points-badge.tsx";
import classes from "./shop-row.module.css";

type ShopRowProps = {
  styleCSS: Extract<LookOf<typeof classes>, `coin-pack-row${string}`>;
  discount: ReactNode;
  vipPoints?: number;
  /** Stands above the column of VIP points. */
  vipPointsLabel?: ReactNode;
  /** In pixels; without one the action is as wide as it needs to be. */
  buttonWidth?: number;
  action: ReactNode;
  /** What is in it. */
  children: ReactNode;
};

/** One offer: its badge, what is in it, its VIP points and its button. */
export const ShopRow = ({ styleCSS, discount, buttonWidth, action, children, ...vip }: ShopRowProps) => (
  <div className={classes[styleCSS]}>
    {discount}
    <div className={classes.item}>{children}</div>
    <div className={classes.vip}>
      {vip.vipPointsLabel}
      <div className={classes["vip-points"]}>
        <VipPointsBadge vipPoints={vip.vipPoints} />
      </div>
    </div>
    <div className={classes.action} style={{ width: buttonWidth }}>
      {action}
    </div>
  </div>
);
