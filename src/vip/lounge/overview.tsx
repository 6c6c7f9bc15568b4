/*
 * Stacks the logo, the progress, the reminder and the upgrade offer for a player who is a VIP.
 * Whether this is the last level is read here and passed to the reminder, while the upgrade reads
 * the store for itself. The shop is opened by the callback from the parent.
 */
import { useAppSelector } from "#core/store/hooks.ts";
import type { VipStatusKey } from "#profile/player-records.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { VipBadge } from "../badges/vip-badge.tsx";
import { VipLevelProgress } from "../badges/vip-level-progress.tsx";
import { VipLogoLounge } from "../badges/vip-logo-lounge.tsx";
import { VipSelectors } from "../vip-selectors.ts";
import classes from "./overview.module.css";
import { Reminder } from "./reminder.tsx";
import { Upgrade } from "./upgrade.tsx";

type OverviewProps = { vipStatus: VipStatusKey; onActionShop: () => void };

/** How far a VIP has come, and how to get on. */
export function Overview({ vipStatus, onActionShop }: OverviewProps) {
  const isInLastLevel = useAppSelector(VipSelectors.isInLastLevel);
  // In the last level there is no progress left to show, so the badge takes its place and the
  // layout without an upgrade is used. The round button leads to the shop in both cases.
  return (
    <div className={classes[isInLastLevel ? "overview" : "with-upgrade"]}>
      <div className={classes.logo}>
        <VipLogoLounge status={vipStatus} shouldShowSwirls />
      </div>
      <div className={classes.progress}>
        {isInLastLevel ? <VipBadge status={vipStatus} shine /> : <VipLevelProgress onAction={onActionShop} />}
        <TouchClick styleCSS="round-smaller-shop" sound="button" onAction={onActionShop} />
      </div>
      <Reminder isInLastLevel={isInLastLevel} />
      <Upgrade />
    </div>
  );
}
