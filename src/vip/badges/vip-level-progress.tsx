/*
 * Draws the current level's badge, a bar of points and the next level's badge in a row, all from
 * the store. The caller's action belongs to the bar; the badges have tooltips instead.
 */
import { TooltipPosition } from "#chrome/tooltips/tooltip-position.tsx";
import { useAppSelector } from "#core/store/hooks.ts";
import { VipSelectors } from "../vip-selectors.ts";
import { PointsBar } from "./points-bar.tsx";
import { VipBadge } from "./vip-badge.tsx";
import classes from "./vip-level-progress.module.css";

/** How far the player is on the way from one VIP level to the next. Each badge tells its benefits. */
export function VipLevelProgress({ onAction }: { onAction: () => void }) {
  const current = useAppSelector(VipSelectors.selectCurrentLevel);
  // Without a next level the second badge is left out and the bar gets no levelPoints. Otherwise
  // the bar's target is the points value of the current level, not of the next.
  const next = useAppSelector(VipSelectors.nextLevel);
  const points = useAppSelector((state) => state.get("vip").get("status")?.points ?? 0);
  // Stands after the selectors, since hooks must run in the same order on each render.
  if (!current) return null;
  return (
    <div className={classes.row}>
      <TooltipPosition type="VIP_LEVEL_BENEFITS" data={{ vipLevel: current, isCurrentLevel: true }}>
        <span>
          <VipBadge status={current.key} />
        </span>
      </TooltipPosition>
      <PointsBar onAction={onAction} currentPoints={points} levelPoints={next ? current.points : undefined} />
      {next && (
        <TooltipPosition type="VIP_LEVEL_BENEFITS" index={1} data={{ vipLevel: next, isCurrentLevel: false }}>
          <span className={classes.next}>
            <VipBadge status={next.key} />
          </span>
        </TooltipPosition>
      )}
    </div>
  );
}
