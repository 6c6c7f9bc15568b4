import { useAppSelector } from "#core/store/hooks.ts";
import { VipSelectors } from "../vip-selectors.ts";
import { VipBadge } from "./vip-badge.tsx";
import classes from "./vip-points-badge.module.css";

/** The VIP points that something brings, on the badge of the status that the player reaches with them. */
export function VipPointsBadge({ vipPoints }: { vipPoints?: number | null }) {
  const status = useAppSelector((state) =>
    vipPoints ? VipSelectors.determineVipPointsStyleCSS(state, vipPoints) : "none",
  );
  return (
    <VipBadge status={status} styles={classes}>
      {vipPoints ? `+${vipPoints}` : "–"}
    </VipBadge>
  );
}
