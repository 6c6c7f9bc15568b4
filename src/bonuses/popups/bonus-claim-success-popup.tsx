/*
 * Tells the player that a bonus has been collected, using the shared layout with fixed texts and
 * one button. The claim itself is over by then; the button only dispatches the end of the success
 * popup.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { ConnectBonusClaims } from "../connect-bonus-claims-thunks.ts";
import { BonusClaimPopupLayout } from "./bonus-claim-popup-layout.tsx";

/** The bonus is in the player's balance. */
export default function BonusClaimSuccessPopup(success: PopupProps<"bonus-claim-success">) {
  // The origin is needed twice: by the footer and by the action that hides the popup.
  const { bonusId, footerType, rateMeOrigin } = success;
  const dispatch = useAppDispatch();
  return (
    <BonusClaimPopupLayout
      bonusId={bonusId}
      footerType={footerType}
      rateMeOrigin={rateMeOrigin}
      title={t("popups.claimBonusSuccess.title")}
      description={t("popups.claimBonusSuccess.description")}
      buttonTextKey="popup.welcomeBonus.claim"
      buttonStyle="medium"
      onAction={() => dispatch(ConnectBonusClaims.hideClaimSuccess(bonusId, rateMeOrigin))}
    />
  );
}
