/*
 * Offers a reminder and shows whether it is set. Once set, the button stays visible but has no
 * action, so it can't be used to switch the reminder off.
 */
import { t } from "#core/i18n/i18n.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import classes from "./reminder-button.module.css";

export interface ReminderButtonProps {
  onAction: () => void;
  isSet: boolean;
}

export const ReminderButton = ({ onAction, isSet }: ReminderButtonProps) => (
  <div className={classes[isSet ? "button-checked" : "button-bell"]}>
    <TouchClick sound="button" onAction={isSet ? undefined : onAction}>
      {t("dailyBonus.remindMe")}
    </TouchClick>
  </div>
);
