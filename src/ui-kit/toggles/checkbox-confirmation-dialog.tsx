/*
 * Draws a checkbox beside the content that the player agrees to, with a line on age where it
 * applies. The caller owns the tick: a change only calls onChange, and the box follows isChecked.
 */
import type { ReactNode } from "react";
import { t } from "#core/i18n/i18n.ts";
import classes from "./checkbox-confirmation-dialog.module.css";
import { ToggleClick } from "./toggle-click.tsx";

type CheckboxConfirmationDialogProps = {
  id: string;
  isChecked: boolean;
  onChange: () => void;
  /** What the player agrees to. */
  confirmationDialog: ReactNode;
  /**
   * The line on age shows only if this is true and shouldShowAgeGate is false.
   */
  ageRestriction: boolean;
  /** The app asks for the age on a screen of its own. */
  shouldShowAgeGate: boolean;
};

export const CheckboxConfirmationDialog = ({
  id,
  isChecked,
  onChange,
  confirmationDialog,
  ageRestriction,
  shouldShowAgeGate,
}: CheckboxConfirmationDialogProps) => (
  <div className={classes.container}>
    <ToggleClick id={id} styleCSS="checkbox" checked={isChecked} onChange={onChange} />
    <div className={classes["confirmation-dialog"]}>
      {confirmationDialog}
      {ageRestriction && !shouldShowAgeGate && (
        <div className={classes.age}>{t("termsAndConditions.age")}</div>
      )}
    </div>
  </div>
);
