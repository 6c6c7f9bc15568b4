/*
 * Shows the player's VIP standing in a bar: a logo, the progress and a help button. The box reads
 * the current level once and hands it to the logo and to Progress, which picks one of three views.
 * A press on the progress asks for the lounge overlay as it is, the help button asks for it with
 * "benefits".
 */
import { TooltipPosition } from "#chrome/tooltips/tooltip-position.tsx";
import { t } from "#core/i18n/i18n.ts";
import { getCurrentVipPointsText } from "#core/i18n/text-builders.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { VipBadge } from "#vip/badges/vip-badge.tsx";
import { VipLevelProgress } from "#vip/badges/vip-level-progress.tsx";
import { VipLogoLounge } from "#vip/badges/vip-logo-lounge.tsx";
import type { VipLevelRecord } from "#vip/vip-records.ts";
import { VipSelectors } from "#vip/vip-selectors.ts";
import { VipThunks } from "#vip/vip-thunks.ts";
import classes from "./shop-vip-status-box.module.css";

/** Each purchase brings VIP points: how many the player has, and what they are good for. */
export function ShopVipStatusBox() {
  const dispatch = useAppDispatch();
  // There may be no level: the logo then gets undefined, and Progress can't take its view for the
  // last level.
  const level = useAppSelector(VipSelectors.selectCurrentLevel);
  return (
    <div className={classes.bar}>
      <div className={classes.content}>
        <div className={classes.logo}>
          <VipLogoLounge status={level?.key} />
        </div>
        <Progress level={level} onAction={() => dispatch(VipThunks.showLoungeOverlay())} />
        <TouchClick
          styleCSS="round-smaller-help"
          onAction={() => dispatch(VipThunks.showLoungeOverlay("benefits"))}
        />
      </div>
    </div>
  );
}

type ProgressProps = { level?: VipLevelRecord; onAction: () => void };

function Progress({ level, onAction }: ProgressProps) {
  const isVip = useAppSelector(VipSelectors.isVip);
  const isInLastLevel = useAppSelector(VipSelectors.isInLastLevel);
  // The last level is asked for first. Were isVip tested before it, a VIP who has reached the top
  // would get the ordinary progress instead. Without a level the choice falls through to isVip,
  // and from there to the hint for players who are no VIPs.
  if (level && isInLastLevel) return <ShopVipLastLevelInfo level={level} onAction={onAction} />;
  if (isVip) return <VipLevelProgress onAction={onAction} />;
  return <div className={classes["no-vip-hint"]}>{t("vip.shop.header.hint")}</div>;
}

function ShopVipLastLevelInfo({ level, onAction }: { level: VipLevelRecord; onAction: () => void }) {
  // Counts as 0 points as long as the store has no status.
  const points = useAppSelector((state) => state.get("vip").get("status")?.points ?? 0);
  // Two areas side by side: the badge carries the tooltip with the benefits of the level, while a
  // press on the points runs onAction.
  return (
    <div className={classes["last-level"]}>
      <TooltipPosition type="VIP_LEVEL_BENEFITS" data={{ vipLevel: level, isCurrentLevel: true }}>
        <span>
          <VipBadge status={level.key} />
        </span>
      </TooltipPosition>
      <TouchClick nodeName="span" onAction={onAction}>
        {getCurrentVipPointsText(points)}
      </TouchClick>
    </div>
  );
}
