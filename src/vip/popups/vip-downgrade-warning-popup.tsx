/*
 * Warns of the end of the status with its date and title, and offers the coin packs. Both ways out
 * hide the popup through the same function, and the main button goes on to the shop. Nothing is
 * kept here: status and date come from the store.
 */
import { formatDate } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { getTitleForVipStatus } from "#core/i18n/text-builders.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { ShopOverlayActions } from "#shop/shop-overlay-thunks.ts";
import { PopupTemplateVip } from "#ui-kit/popups/popup-template-vip.tsx";
import { VipLogoLoungeBadge } from "../badges/vip-logo-lounge-badge.tsx";
import { VipSelectors } from "../vip-selectors.ts";
import { selectCurrentStatus } from "../vip-state.ts";
import classes from "./vip-downgrade-warning-popup.module.css";

/** Without a purchase the VIP status will soon be lost. */
export default function VipDowngradeWarningPopup() {
  const dispatch = useAppDispatch();
  const status = useAppSelector(selectCurrentStatus);
  // Formats within the selector, as strings are compared by value: a change elsewhere in the store
  // that leaves the date as it is causes no new render. Without an end the date is an empty text.
  const date = useAppSelector((state) => {
    const end = VipSelectors.endOfVipDate(state);
    return end ? formatDate(end) : "";
  });
  const close = () => dispatch(UiActions.hidePopup("vip-downgrade-warning"));
  return (
    <PopupTemplateVip
      status={status}
      glimmerStyle="all"
      buttonTextKey="popups.tooLittleMoney.shop"
      onAction={() => {
        // The warning goes before the coin packs come, in the same order as in the popup that
        // confirms a downgrade.
        close();
        dispatch(ShopOverlayActions.showCoinpacks());
      }}
      onActionCloseBtn={close}
    >
      <VipLogoLoungeBadge status={status} />
      <hr />
      <p className={classes.warning}>
        {t("popups.vip.warning", { date, vipStatus: getTitleForVipStatus(status) })}
      </p>
    </PopupTemplateVip>
  );
}
