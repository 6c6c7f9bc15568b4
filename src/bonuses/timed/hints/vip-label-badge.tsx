import type { VipStatusKey } from "#profile/player-records.ts";
import { VipBadge } from "#vip/badges/vip-badge.tsx";
import { VipLogo } from "#vip/badges/vip-logo.tsx";
import classes from "./vip-label-badge.module.css";

/** Names a VIP level within a line of text. */
export const VipLabelBadge = ({ nextVipLevelKey }: { nextVipLevelKey: VipStatusKey }) => (
  <span className={classes.label}>
    <span className={classes.logo}>
      <VipLogo status={nextVipLevelKey} />
    </span>
    <VipBadge status={nextVipLevelKey} />
  </span>
);
