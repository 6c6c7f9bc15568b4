/*
 * Draws three checkboxes and keeps the ticked types in `given`. The button has an action just
 * while the terms are among them, and then sends the whole list. `useAnswer` reports back how that
 * goes, which changes the look of the button and the text above the questions. Marketing and
 * partner sharing go along when ticked, but don't unlock the button.
 */
import { type ReactNode, useState } from "react";
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { selectSettings } from "#core/settings/settings-state.ts";
import { MessagePage } from "#core/start/pages/message-page.tsx";
import { useAppSelector } from "#core/store/hooks.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import { CheckboxConfirmationDialog } from "#ui-kit/controls/checkbox-confirmation-dialog.tsx";
import type { ConsentType } from "./consents-records.ts";
import { PageThunks } from "./page-thunks.ts";
import classes from "./terms-and-conditions.module.css";
import { TermsText } from "./terms-text.tsx";
import { useAnswer } from "./use-answer.ts";

/** Asks for what the player must agree to, and for what the player may. */
export default function TermsAndConditions() {
  // Nothing is ticked beforehand. The order is that of the taps: marketing, then the terms, gives
  // ["marketing", "terms_and_conditions"], and a second tap on marketing leaves
  // ["terms_and_conditions"].
  const [given, setGiven] = useState<readonly ConsentType[]>([]);
  const { isSending, hasFailed, send } = useAnswer();
  const { shouldShowAgeGate } = useAppSelector(selectSettings).application;

  // This is called as a function and not used as a component: a component created on each render
  // would be a new type to React, which would mount the checkboxes anew.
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
  // After a failure just the description gives way. The ticks stay, so the same answer can be sent
  // again.
  return (
    <MessagePage title={t("termsAndConditions.headline")} button={button}>
      <div className={classes.questions}>
        <div className={classes.subheadline}>
          {hasFailed ? <Markup text="warning.serverDown" /> : t("termsAndConditions.description")}
        </div>
        {question("terms_and_conditions", <TermsText />)}
        {question("marketing", t("termsAndConditions.consent.marketing"))}
        {question("partner_sharing", t("termsAndConditions.partnerApps"))}
      </div>
    </MessagePage>
  );
}
