import { type ReactNode, useState } from "react";
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { selectSettings } from "#core/settings/settings-state.ts";
import { MessagePage } from "#core/start/pages/message-page.tsx";
import { useAppSelector } from "#core/store/hooks.ts";
import { UrlOpener } from "#device/url-opener.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import { CheckboxConfirmationDialog } from "#ui-kit/controls/checkbox-confirmation-dialog.tsx";
import { TextClick } from "#ui-kit/controls/text-click.tsx";
import type { ConsentType } from "./consents-records.ts";
import { selectConsentTextUrls } from "./consents-state.ts";
import { PageThunks } from "./page-thunks.ts";
import classes from "./terms-and-conditions.module.css";
import { useAnswer } from "./use-answer.ts";

/** Asks for what the player must agree to, and for what the player may. */
export default function TermsAndConditions() {
  const [given, setGiven] = useState<readonly ConsentType[]>([]);
  const { isSending, hasFailed, send } = useAnswer();
  const { legalUrl, privacyPolicyUrl, shouldShowAgeGate } = useAppSelector(selectSettings).application;
  const termsUrl = useAppSelector(selectConsentTextUrls("terms_and_conditions"))?.accept;

  const question = (type: ConsentType, text: ReactNode) => {
    const isChecked = given.includes(type);
    return (
      <CheckboxConfirmationDialog
        id={type}
        isChecked={isChecked}
        onChange={() => setGiven(isChecked ? given.filter((each) => each !== type) : [...given, type])}
        confirmationDialog={text}
        ageRestriction={type === "terms_and_conditions"}
        shouldShowAgeGate={shouldShowAgeGate}
      />
    );
  };
  const button = given.includes("terms_and_conditions") ? (
    <Button
      styleCSS={isSending ? "big-loading" : "big"}
      onAction={() => send(PageThunks.acceptConsents(given))}
    >
      {t("common.letsgo")}
    </Button>
  ) : (
    <Button styleCSS="big-inactive">{t("common.letsgo")}</Button>
  );
  return (
    <MessagePage title={t("termsAndConditions.headline")} button={button}>
      <div className={classes.questions}>
        <div className={classes.subheadline}>
          {hasFailed ? <Markup text="warning.serverDown" /> : t("termsAndConditions.description")}
        </div>
        {question(
          "terms_and_conditions",
          <Markup
            text="termsAndConditions.consent.terms"
            spans={{ terms: linkTo(termsUrl), privacy: linkTo(privacyPolicyUrl), cookie: linkTo(legalUrl) }}
          />,
        )}
        {question("marketing", t("termsAndConditions.consent.marketing"))}
        {question("partner_sharing", t("termsAndConditions.partnerApps"))}
      </div>
    </MessagePage>
  );
}

const linkTo = (url: string | undefined) => (words: ReactNode) => (
  <TextClick onAction={() => url && UrlOpener.openExternalURL(url)}>{words}</TextClick>
);
