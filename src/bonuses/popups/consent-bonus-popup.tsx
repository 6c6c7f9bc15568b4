/*
 * Shows a claimable bonus under a thank-you title, with neither description nor footer type.
 * ClaimBonusPopup does the claiming and dispatches the hide action for this bonusId.
 */
import { t } from "#core/i18n/i18n.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { ClaimBonusPopup } from "./claim-bonus-popup.tsx";

/** For the leave to send news and offers. */
const ConsentBonusPopup = ({ bonusId }: PopupProps<"consent-bonus">) => (
  <ClaimBonusPopup
    bonusId={bonusId}
    hide={UiActions.hidePopup("consent-bonus", { bonusId })}
    title={t("common.thankyou")}
  />
);

export default ConsentBonusPopup;
