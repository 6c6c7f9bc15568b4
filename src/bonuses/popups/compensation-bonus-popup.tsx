/*
 * Opens a claimable bonus with a fixed description and rate-me origin. ClaimBonusPopup does the
 * claiming; the hide action it gets carries the same bonusId, so that it closes this very popup.
 */
import { t } from "#core/i18n/i18n.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { ClaimBonusPopup } from "./claim-bonus-popup.tsx";

/** For something that has gone wrong. */
const CompensationBonusPopup = ({ bonusId, footerType }: PopupProps<"compensation-bonus">) => (
  <ClaimBonusPopup
    bonusId={bonusId}
    footerType={footerType}
    hide={UiActions.hidePopup("compensation-bonus", { bonusId })}
    rateMeOrigin="COMPENSATION_BONUS"
    description={t("popups.compensationBonus.description")}
  />
);

export default CompensationBonusPopup;
