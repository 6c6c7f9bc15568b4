/*
 * Draws the checkbox for the terms, any questions the caller adds, and the button that hands over
 * what is ticked. The ticks live here, while sending and failing come in from outside, so the form
 * doesn't know what accepting leads to. `TermsAndConditions` sends the list to the server.
 * `TermsAndConditionsOverlay` ignores the list and answers whoever waits in `showOverlay`.
 */
import { type ReactNode, useState } from "react";
import { TooltipPosition } from "#chrome/tooltips/tooltip-position.tsx";
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { selectSettings } from "#core/settings/settings-state.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { selectCurrentUser } from "#profile/current-user-state.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import { MessagePage } from "#ui-kit/frames/message-page.tsx";
import { CheckboxConfirmationDialog } from "#ui-kit/toggles/checkbox-confirmation-dialog.tsx";
import type { ConsentType } from "../consents/consents-records.ts";
import classes from "./terms-form.module.css";
import { TermsText } from "./terms-text.tsx";

/**
 * `children` is a function that gets `question`, so that the caller's checkboxes write to the same
 * list as the one for the terms.
 */
type TermsFormProps = {
  /** What the player may agree to besides. */
  children?: (question: (type: ConsentType, text: ReactNode) => ReactNode) => ReactNode;
  /**
   * The overlay passes neither this nor `hasFailed`, as its answer isn't a request that the form
   * could wait for.
   */
  isSending?: boolean;
  hasFailed?: boolean;
  /**
   * Runs just when the terms are ticked, so `given` has "terms_and_conditions" in it, though not
   * necessarily in first place.
   */
  onAccept: (given: readonly ConsentType[]) => void;
};

/** Asks for what the player must agree to. */
export function TermsForm({ children, isSending = false, hasFailed = false, onAccept }: TermsFormProps) {
  const [given, setGiven] = useState<readonly ConsentType[]>([]);
  const { supportId } = useAppSelector(selectCurrentUser);
  const { shouldShowAgeGate } = useAppSelector(selectSettings).application;

  // Adds the type when it is missing and removes it otherwise, so no type is in the list twice.
  // The type is also the `id` of the checkbox, so a caller mustn't ask for the same one again.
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
  // Unticking the terms takes the action away again, whatever else is ticked.
  const button = given.includes("terms_and_conditions") ? (
    <Button styleCSS={isSending ? "big-loading" : "big"} onAction={() => onAccept(given)}>
      {t("common.letsgo")}
    </Button>
  ) : (
    <Button styleCSS="big-inactive">{t("common.letsgo")}</Button>
  );
  // The question mark lies outside the page and needs a `supportId`. Somebody without an account
  // may have none, and then it isn't drawn.
  return (
    <>
      <MessagePage title={t("termsAndConditions.headline")} button={button}>
        <div className={classes.questions}>
          <div className={classes.subheadline}>
            {hasFailed ? <Markup text="warning.serverDown" /> : t("termsAndConditions.description")}
          </div>
          {question("terms_and_conditions", <TermsText />)}
          {children?.(question)}
        </div>
      </MessagePage>
      {supportId && (
        <div className={classes.help}>
          <TooltipPosition type="TERMS_AND_CONDITIONS_SUPPORT_ID" data={{ supportId }}>
            <span className={classes.questionmark} />
          </TooltipPosition>
        </div>
      )}
    </>
  );
}
