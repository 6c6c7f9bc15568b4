/*
 * Asks the player to confirm that the marketing consent is withdrawn. The main button dispatches
 * the thunk that tells the server, and the progress comes back through the store as the loading
 * look of that button, so the component holds no state of its own. The close button only hides the
 * popup and leaves the consent as it is.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { PopupShellNew } from "#ui-kit/popups/popup-shell-new.tsx";
import classes from "./consent-marketing.module.css";
import { ConsentTextLink } from "./consent-text-link.tsx";
import { ConsentThunks } from "./consent-thunks.ts";
import { selectConsentTextUrls, selectIsRevokingMarketing } from "./consents-state.ts";
import { MarketingBenefits } from "./marketing-benefits.tsx";

/** Takes the marketing consent back. */
export default function ConsentMarketingRevoke() {
  const dispatch = useAppDispatch();
  const isRevoking = useAppSelector(selectIsRevokingMarketing);
  // This is undefined until the texts have been received. The link is drawn all the same, and a
  // click on it then leads to the error popup.
  const textUrl = useAppSelector(selectConsentTextUrls("marketing"))?.decline;
  return (
    <PopupShellNew
      styles={classes}
      buttonTextKey="popups.marketingConsent.withdraw"
      buttonStyle={isRevoking ? "small-loading" : "small"}
      onAction={() => dispatch(ConsentThunks.revokeMarketing())}
      onActionCloseBtn={() => dispatch(UiActions.hidePopup("consent-marketing-revoke"))}
    >
      <h1>{t("popups.marketingConsent.withdraw.title")}</h1>
      <MarketingBenefits areLost />
      <p>{t("popups.marketingConsent.withdraw.text")}</p>
      <p>
        {t("popups.marketingConsent.withdraw.more")}
        <br />
        <ConsentTextLink url={textUrl}>
          {t("popups.marketingConsent.withdraw.consentTextLink")}
        </ConsentTextLink>
      </p>
    </PopupShellNew>
  );
}
