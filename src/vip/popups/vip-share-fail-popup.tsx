/*
 * Tells the player that the link to the other app failed and offers support as the way on. The
 * close button just hides the popup, while the action button hides it and then contacts support
 * with the reason "VIP_SHARE_FAIL". It reads nothing from the store, so it gives the template no
 * status.
 */
import { contactSupport } from "#accounts/settings/support-thunks.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { PopupTemplateVip } from "#ui-kit/popups/popup-template-vip.tsx";
import classes from "./vip-share-popups.module.css";

/** The way to the other app could not be found. */
export default function VipShareFailPopup() {
  const dispatch = useAppDispatch();
  const close = () => dispatch(UiActions.hidePopup("vip-share-fail"));
  return (
    <PopupTemplateVip
      styles={classes}
      buttonTextKey="popups.partnerApps.failed.button"
      onAction={() => {
        close();
        dispatch(contactSupport("VIP_SHARE_FAIL"));
      }}
      onActionCloseBtn={close}
    >
      <div className={classes.warning} />
      <h1>{t("popups.partnerApps.failed.title")}</h1>
      <p className={classes.spacing}>{t("popups.partnerApps.failed.description")}</p>
    </PopupTemplateVip>
  );
}
