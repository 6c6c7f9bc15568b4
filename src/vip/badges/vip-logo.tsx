/*
 * Draws the logo through CSS alone: the status picks the class of an empty div.
 */
import type { VipStatusKey } from "#profile/player-records.ts";
import classes from "./vip-logo.module.css";

export const VipLogo = ({ status }: { status: VipStatusKey }) => <div className={classes[status]} />;
