import type { VipStatusKey } from "#profile/player-records.ts";
import classes from "./vip-swirl.module.css";

/** A flourish beside a name. */
export const VipSwirl = ({ status, type }: { status: VipStatusKey; type: "left" | "right" }) => (
  <div className={classes[status]} style={type === "right" ? { transform: "scaleX(-1)" } : undefined} />
);
