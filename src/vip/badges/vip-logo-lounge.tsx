/*
 * Sets the logo and the lounge's name side by side, both styled by the same status, which falls
 * back to "none". The swirls are off unless asked for, and then stand at both ends.
 */
import type { VipStatusKey } from "#profile/player-records.ts";
import { VipLogo } from "./vip-logo.tsx";
import classes from "./vip-logo-lounge.module.css";
import { VipSwirl } from "./vip-swirl.tsx";

/**
 * Both props are optional, so the lounge can be drawn without a player's status at hand.
 */
type VipLogoLoungeProps = { status?: VipStatusKey; shouldShowSwirls?: boolean };

/** The name of the club's lounge, in the metal of a status. */
export const VipLogoLounge = ({ status = "none", shouldShowSwirls = false }: VipLogoLoungeProps) => (
  <div className={classes.row}>
    {shouldShowSwirls && <VipSwirl status={status} type="left" />}
    <VipLogo status={status} />
    <div className={classes[status]} />
    {shouldShowSwirls && <VipSwirl status={status} type="right" />}
  </div>
);
