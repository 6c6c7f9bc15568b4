/*
 * Draws an empty element styled wholly by the class named after the status.
 */
import type { VipStatusKey } from "#profile/player-records.ts";
import classes from "./vip-arrow.module.css";

export const VipArrow = ({ status }: { status: VipStatusKey }) => <div className={classes[status]} />;
