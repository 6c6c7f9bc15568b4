import type { VipStatusKey } from "#profile/player-records.ts";
import { VipBadge } from "./vip-badge.tsx";
import { VipLogoLounge } from "./vip-logo-lounge.tsx";
import classes from "./vip-logo-lounge-badge.module.css";

/** The name of the lounge, and beside it the status that the player has there. */
export const VipLogoLoungeBadge = ({ status }: { status: VipStatusKey }) => (
  <div className={classes.row}>
    <VipLogoLounge status={status} />
    <VipBadge status={status} />
  </div>
);
