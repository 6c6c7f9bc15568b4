import type { VipStatusKey } from "#profile/player-records.ts";
import { VipBadge } from "./vip-badge.tsx";
import { VipLogo } from "./vip-logo.tsx";
import classes from "./vip-logo-badge.module.css";

/** The club's logo above the badge, both in the looks of the status. */
export const VipLogoBadge = ({ status }: { status: VipStatusKey }) => (
  <div className={classes.column}>
    <div className={classes.logo}>
      <VipLogo status={status} />
    </div>
    <div className={classes.badge}>
      <VipBadge status={status} />
    </div>
  </div>
);
