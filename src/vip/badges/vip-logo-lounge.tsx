import type { VipStatusKey } from "#core/data/player-records.ts";
import { VipLogo } from "./vip-logo.tsx";
import classes from "./vip-logo-lounge.module.css";

/** The name of the club's lounge, in the metal of a status. */
export const VipLogoLounge = ({ status = "none" }: { status?: VipStatusKey }) => (
  <div className={classes.row}>
    <VipLogo status={status} />
    <div className={classes[status]} />
  </div>
);
