import { type ReactNode, useState } from "react";
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { selectSettings } from "#core/settings/settings-state.ts";
import { MessagePage } from "#core/start/pages/message-page.tsx";
import { useAppSelector } from "#core/store/hooks.ts";
import { UrlOpener } from "#device/url-opener.ts";
import checkboxes from "#styles/toggles/checkbox.module.css";
import { Button } from "#ui-kit/controls/button.tsx";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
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

  const option = (type: ConsentType, text: ReactNode) => (
    <div className={classes.option}>
      <span className={checkboxes["checkbox-small"]}>
        <input
          type="checkbox"
          id={type}
          checked={given.includes(type)}
          onChange={({ target }) =>
            setGiven(target.checked ? [...given, type] : given.filter((each) => each !== type))
          }
        />
        <label htmlFor={type} />
      </span>
      <label htmlFor={type}>{text}</label>
    </div>
  );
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
      <div className={classes.subheadline}>
        {hasFailed ? <Markup text="warning.serverDown" /> : t("termsAndConditions.description")}
      </div>
      {option(
        "terms_and_conditions",
        <>
          <Markup
            text="termsAndConditions.consent.terms"
            spans={{ terms: linkTo(termsUrl), privacy: linkTo(privacyPolicyUrl), cookie: linkTo(legalUrl) }}
          />
          {!shouldShowAgeGate && <div>{t("termsAndConditions.age")}</div>}
        </>,
      )}
      {option("marketing", t("termsAndConditions.consent.marketing"))}
      {option("partner_sharing", t("termsAndConditions.partnerApps"))}
    </MessagePage>
  );
}

const linkTo = (url: string | undefined) => (words: ReactNode) => (
  <TouchClick nodeName="span" onAction={() => url && UrlOpener.openExternalURL(url)}>
    <u>{words}</u>
  </TouchClick>
);
