/*
 * Offers a claimable bonus with a text for surveys, which is kept among the translations of the
 * compensation bonus. ClaimBonusPopup does the claiming and dispatches the hide action.
 */
import { t } from "#core/i18n/i18n.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { ClaimBonusPopup } from "./claim-bonus-popup.tsx";

/** For the answers to a survey. */
const SurveyBonusPopup = ({ bonusId, footerType }: PopupProps<"survey-bonus">) => (
  <ClaimBonusPopup
    bonusId={bonusId}
    footerType={footerType}
    hide={UiActions.hidePopup("survey-bonus", { bonusId })}
    description={t("popups.compensationBonus.description.survey")}
  />
);

export default SurveyBonusPopup;
