import type { LookOf } from "#styles/looks.ts";
import classes from "./vip-icon.module.css";

/** The small sign of a VIP status. */
export const VipIcon = ({ styleCSS }: { styleCSS: LookOf<typeof classes> }) => (
  <div className={classes[styleCSS]} />
);
