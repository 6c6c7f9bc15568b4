/*
 * Draws the VIP entry of the top bar from the store: an icon for the status, with marks for a
 * waiting bonus and a coming downgrade. A tap opens the lounge through a thunk, whatever the
 * status. No state is kept here, so the marks come and go with the store's values.
 */
import { BonusSelectors } from "#bonuses/bonus-selectors.ts";
import { TooltipPosition } from "#chrome/tooltips/tooltip-position.tsx";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { findVipStatus } from "#profile/player-records.ts";
import { NotificationCounter } from "#ui-kit/badges/notification-counter.tsx";
import marks from "#ui-kit/badges/vip.module.css";
import { TouchClickSelectableIcon } from "#ui-kit/controls/touch-click-selectable-icon.tsx";
import { VipSelectors } from "../vip-selectors.ts";
import { selectCurrentStatus } from "../vip-state.ts";
import { VipThunks } from "../vip-thunks.ts";
import { VipIcon } from "./vip-icon.tsx";

/** The player's VIP status, or the way to one. It tells when there is something to collect or to lose. */
export function TopBarVip() {
  const dispatch = useAppDispatch();
  const isVip = useAppSelector(VipSelectors.isVip);
  const status = useAppSelector(selectCurrentStatus);
  const isAboutToExpire = useAppSelector((state) => state.get("vip").get("isAboutToExpire"));
  // Only whether there is a bonus matters here, which is why the counter below has a fixed 1.
  const hasBonus = useAppSelector((state) => BonusSelectors.vip(state) !== undefined);
  // The lounge icon stands in for a player without VIP, and also when no icon name is found for
  // the status.
  const icon = <VipIcon styleCSS={(isVip && findVipStatus(status)) || "lounge"} />;
  // The two marks don't exclude each other. The warning needs isVip as well as the flag, so the
  // flag alone shows nothing.
  return (
    <TouchClickSelectableIcon onAction={() => dispatch(VipThunks.showLoungeOverlay())}>
      {hasBonus ? <TooltipPosition type="VIP_BONUS_READY">{icon}</TooltipPosition> : icon}
      {isVip && isAboutToExpire && (
        <div className={marks["notification-warning"]}>
          <TooltipPosition type="VIP_DOWNGRADE_WARNING" />
        </div>
      )}
      {hasBonus && (
        <div className={marks["notification-bonus"]}>
          <NotificationCounter count={1} />
        </div>
      )}
    </TouchClickSelectableIcon>
  );
}
