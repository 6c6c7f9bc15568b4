/*
 * Asks for consent before the player's VIP status goes to a partner app. The app comes in as a
 * prop and the status from the store. Both ways out hide the popup, but only the action button
 * then goes on to open the partner app.
 */
import { openPartnerApp } from "#bonuses/partner-apps/partner-apps-thunks.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { PopupTemplateVip } from "#ui-kit/popups/popup-template-vip.tsx";
import { VipLogoLoungeBadge } from "../badges/vip-logo-lounge-badge.tsx";
import { selectCurrentStatus } from "../vip-state.ts";
import classes from "./vip-share-popups.module.css";

/** A VIP is about to link another app, which then knows the status, too. */
export default function VipShareConfirmPopup({ partnerApp }: PopupProps<"vip-share-confirm">) {
  const dispatch = useAppDispatch();
  const status = useAppSelector(selectCurrentStatus);
  // The hide action carries the same partnerApp that the popup was shown with, next to its type.
  const close = () => dispatch(UiActions.hidePopup("vip-share-confirm", { partnerApp }));
  // The names under which the benefits text expects the two apps.
  const apps = { sourceApp: "Quillora", targetApp: partnerApp.name };
  return (
    <PopupTemplateVip
      status={status}
      styles={classes}
      buttonTextKey="popups.partnerApps.confirmation.button"
      onAction={() => {
        // Hiding comes first, so this popup is already dismissed when the thunk for the partner
        // app starts.
        close();
        dispatch(openPartnerApp(partnerApp));
      }}
      onActionCloseBtn={close}
    >
      <h1>{t("popups.partnerApps.confirmation.title")}</h1>
      <VipLogoLoungeBadge status={status} />
      <p className={classes.spacing}>{t("popups.partnerApps.confirmation.description.benefits", apps)}</p>
      <p className={classes.spacing}>{t("popups.partnerApps.confirmation.description.outro")}</p>
    </PopupTemplateVip>
  );
}
