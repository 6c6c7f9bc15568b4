/*
 * Asks for consent to marketing in a popup and, while the question is unanswered, names the
 * credits that a yes brings. The texts come from the translations, whose marked spans are filled
 * in here with a link, bold words and an amount of coins. Accepting and closing each dispatch a
 * thunk with the popup's origin, and the state that comes back decides how the button looks and
 * whether the bonus is mentioned.
 */
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { selectLevel } from "#profile/level-state.ts";
import { BoldText } from "#ui-kit/amounts/bold-text.tsx";
import { CreditsWithCoin } from "#ui-kit/amounts/credits-with-coin.tsx";
import { PopupShellNew } from "#ui-kit/popups/popup-shell-new.tsx";
import classes from "./consent-marketing.module.css";
import { ConsentTextLink } from "./consent-text-link.tsx";
import { ConsentThunks } from "./consent-thunks.ts";
import { hasAnswered, selectConsentTextUrls, selectIsAccepting } from "./consents-state.ts";
import { MarketingBenefits } from "./marketing-benefits.tsx";

/** Asks whether the player would like personal offers, and thanks for the first yes. */
export default function ConsentMarketingPopup({ origin }: PopupProps<"consent-marketing">) {
  const dispatch = useAppDispatch();
  // Turns the button into its loading style while the acceptance is under way.
  const isAccepting = useAppSelector(selectIsAccepting("marketing"));
  // Once this is true the bonus paragraph disappears, even if the level still carries an amount.
  const isBonusGone = useAppSelector(hasAnswered("marketing"));
  const { consentBonusCredits } = useAppSelector(selectLevel);
  // Undefined as long as there are no addresses for this consent; the link is rendered regardless.
  const textUrl = useAppSelector(selectConsentTextUrls("marketing"))?.accept;
  return (
    <PopupShellNew
      styles={classes}
      sideDecorationCSS="coins-outside-with-pile"
      buttonTextKey="popups.marketingConsent.consent.accept"
      buttonStyle={isAccepting ? "small-loading" : "small"}
      onAction={() => dispatch(ConsentThunks.acceptMarketing(origin))}
      onActionCloseBtn={() => dispatch(UiActions.hidePopup("consent-marketing", { origin }))}
    >
      <h1>{t("popups.marketingConsent.title")}</h1>
      <MarketingBenefits />
      <p>
        <Markup
          text="popups.marketingConsent.description"
          spans={{ marketing: (words) => <ConsentTextLink url={textUrl}>{words}</ConsentTextLink> }}
        />
      </p>
      {!isBonusGone && consentBonusCredits && (
        <p>
          <Markup
            text="popups.marketingConsent.bonus"
            spans={{
              // Keeps the translated words and only wraps them, so their place in the sentence is
              // up to each language.
              bold: (words) => <BoldText>{words}</BoldText>,
              // Ignores the words inside the span and puts the amount in their place.
              credits: () => <CreditsWithCoin credits={consentBonusCredits} styleCSS="medium-coin" />,
            }}
          />
        </p>
      )}
    </PopupShellNew>
  );
}
