/*
 * Confirms that the partner app has received the VIP status, and shows that status as logo and
 * badge from the store. The button is the one way out that is handled here, and a flag in the
 * props decides whether it leads back to where the player was or on to the overlay of partner
 * apps.
 */
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { PopupTemplateVip } from "#ui-kit/popups/popup-template-vip.tsx";
import { VipBadge } from "../badges/vip-badge.tsx";
import { VipLogo } from "../badges/vip-logo.tsx";
import { selectCurrentStatus } from "../vip-state.ts";
import classes from "./vip-share-popups.module.css";

/** Another app knows the player's VIP status now. From elsewhere the player may want to see what else there is to link. */
export default function VipShareSuccessPopup({
  targetApp,
  shouldOpenPartnerAppsOverlay,
}: PopupProps<"vip-share-success">) {
  const dispatch = useAppDispatch();
  const status = useAppSelector(selectCurrentStatus);
  // The popup is hidden before the overlay is asked for, so the two dispatches must keep their
  // order. With shouldOpenPartnerAppsOverlay false or missing, hiding is all that happens.
  const close = () => {
    // Both props go along with the type, so the hide action describes the popup just as it was
    // shown.
    dispatch(UiActions.hidePopup("vip-share-success", { targetApp, shouldOpenPartnerAppsOverlay }));
    if (shouldOpenPartnerAppsOverlay) dispatch(UiActions.showOverlay("partner-apps"));
  };
  return (
    <PopupTemplateVip
      status={status}
      styles={classes}
      glimmerStyle="all"
      buttonTextKey="common.ok"
      onAction={close}
    >
      <h1>{t("popups.partnerApps.successful.title")}</h1>
      <hr />
      <p className={classes.spacing}>
        <Markup
          text="popups.partnerApps.successful.description.app"
          spans={{ target: () => <strong>{targetApp.name}</strong> }}
        />
      </p>
      <p>{t("popups.partnerApps.successful.description.status")}</p>
      <div className={classes.status}>
        <VipLogo status={status} />
        <VipBadge status={status} shine />
      </div>
    </PopupTemplateVip>
  );
}
