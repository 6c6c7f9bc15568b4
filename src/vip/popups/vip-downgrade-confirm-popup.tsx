/*
 * Tells of a lost status with the former badge, an arrow and the present badge, and offers the
 * shop in the footer. The former status is read from storage, the present one and the level above
 * it from the store. That next level serves twice: as what a purchase would bring back, and as the
 * former status if none is stored.
 */
import { useState } from "react";
import { t } from "#core/i18n/i18n.ts";
import { getTitleForVipStatus } from "#core/i18n/text-builders.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { ShopOverlayActions } from "#shop/shop-overlay-thunks.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import { FooterWrapper } from "#ui-kit/popups/footers/footer-wrapper.tsx";
import { PopupTemplateVip } from "#ui-kit/popups/popup-template-vip.tsx";
import { VipArrow } from "../badges/vip-arrow.tsx";
import { VipBadge } from "../badges/vip-badge.tsx";
import { VipSelectors } from "../vip-selectors.ts";
import { selectCurrentStatus } from "../vip-state.ts";
import { readKnownStatus } from "../vip-storage.ts";
import classes from "./vip-downgrade-confirm-popup.module.css";

/** The VIP status has fallen, and a purchase would bring it back. */
export default function VipDowngradeConfirmPopup() {
  const dispatch = useAppDispatch();
  const status = useAppSelector(selectCurrentStatus);
  const isVip = useAppSelector(VipSelectors.isVip);
  const next = useAppSelector(VipSelectors.nextLevel)?.key;
  // Who was away for long has lost more than one level. Once the popup goes, the new status is the known one.
  const [known] = useState(readKnownStatus);
  // If gold was stored and bronze is left, gold is shown, not silver. With nothing stored it is
  // silver, the level above bronze. The stored value is read once on mounting, so the badge stays
  // the same even if storage changes while the popup is open.
  const lost = known ?? next;
  const close = () => dispatch(UiActions.hidePopup("vip-downgrade-confirm"));
  // Hides this popup first, then shows the coin packs. Only the footer leads here, so it takes a
  // next level.
  const openShop = () => {
    close();
    dispatch(ShopOverlayActions.showCoinpacks());
  };
  // Without a next level this is undefined, and the template gets no footer.
  const wayBack = next && (
    <FooterWrapper>
      <div className={classes.downgrade}>
        <p>{t("popups.vip.downgrade.purchase", { vipStatus: getTitleForVipStatus(next) })}</p>
        <Button onAction={openShop}>{t("popups.tooLittleMoney.shop")}</Button>
      </div>
    </FooterWrapper>
  );
  // The badges are left out if neither a stored status nor a next level is known. The sentence on
  // the current status is for those who are still VIPs, as others have no VIP title to be named.
  return (
    <PopupTemplateVip status={status} onActionCloseBtn={close} footer={wayBack}>
      <h1>{t("popups.vip.downgrade.info")}</h1>
      {lost && (
        <div className={classes.change}>
          <VipBadge status={lost} />
          <VipArrow status={status} />
          <VipBadge status={status} />
        </div>
      )}
      <div className={classes.container}>
        <p>{t("popups.vip.downgrade.noPurchase")}</p>
        {isVip && (
          <p>{t("popups.vip.downgrade.currentStatus", { vipCurrentTitle: getTitleForVipStatus(status) })}</p>
        )}
      </div>
    </PopupTemplateVip>
  );
}
