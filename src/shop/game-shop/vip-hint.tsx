/*
 * Picks a VIP hint from the player's state in the store and the points that the purchase brings.
 * Someone who is no VIP gets the lounge logo and a help button for the benefits; a VIP gets the
 * logo and badge of the next level, or nothing.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { VipBadge } from "#vip/badges/vip-badge.tsx";
import { VipLogo } from "#vip/badges/vip-logo.tsx";
import { VipLogoLounge } from "#vip/badges/vip-logo-lounge.tsx";
import { VipSelectors } from "#vip/vip-selectors.ts";
import { VipThunks } from "#vip/vip-thunks.ts";
import classes from "./vip-hint.module.css";

/** The purchase makes the player a VIP, or lifts a VIP to the next level. */
export function VipHint({ vipPoints }: { vipPoints: number }) {
  const dispatch = useAppDispatch();
  const isVip = useAppSelector(VipSelectors.isVip);
  const nextLevel = useAppSelector(VipSelectors.nextLevel);
  const pointsNeeded = useAppSelector(VipSelectors.pointsUntilLevelUp);
  // Comes before the points are looked at, so this hint shows even with 0 vipPoints.
  if (!isVip) {
    return (
      <div className={classes.box}>
        <TouchClick
          styleCSS="round-smaller-help"
          onAction={() => dispatch(VipThunks.showLoungeOverlay("benefits"))}
        />
        <VipLogoLounge />
        {t("vip.purchaseableslot.conversionhint")}
      </div>
    );
  }
  // The bound is inclusive: with 50 points needed, 49 give no hint and 50 do.
  if (!nextLevel || !pointsNeeded || vipPoints < pointsNeeded) return null;
  return (
    <div className={classes.box}>
      {t("vip.purchaseableslot.leveluphint")}
      <div className={classes.level}>
        <VipLogo status={nextLevel.key} />
        <VipBadge status={nextLevel.key} />
      </div>
    </div>
  );
}
