import { findVipStatus } from "#core/data/player-records.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { TouchClickSelectableIcon } from "#ui-kit/controls/touch-click-selectable-icon.tsx";
import { VipSelectors } from "../vip-selectors.ts";
import { selectCurrentStatus } from "../vip-state.ts";
import { VipThunks } from "../vip-thunks.ts";
import { VipIcon } from "./vip-icon.tsx";

/** The player's VIP status, or the way to one. */
export function TopBarVip() {
  const dispatch = useAppDispatch();
  const isVip = useAppSelector(VipSelectors.isVip);
  const status = useAppSelector(selectCurrentStatus);
  return (
    <TouchClickSelectableIcon onAction={() => dispatch(VipThunks.showLoungeOverlay())}>
      <VipIcon styleCSS={(isVip && findVipStatus(status)) || "lounge"} />
    </TouchClickSelectableIcon>
  );
}
