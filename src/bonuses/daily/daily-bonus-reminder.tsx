/*
 * Draws the reminder and the way onwards below a collected daily bonus. It keeps no state: a press
 * only calls back, and the hint and the big button go when the caller passes that the reminder is
 * set.
 */
import { t } from "#core/i18n/i18n.ts";
import { TextIconChecked } from "#ui-kit/badges/text-icon-checked.tsx";
import { Button } from "#ui-kit/controls/button.tsx";
import { ButtonBarShape } from "#ui-kit/controls/button-bar-shape.tsx";
import { Hint } from "#ui-kit/status/hint.tsx";
import { SettingsNote } from "#ui-kit/status/settings-note.tsx";
import classes from "./daily-bonus-reminder.module.css";

interface DailyBonusReminderProps {
  /**
   * The confirming text is rendered in both cases. It comes to light only because the button is
   * left out.
   */
  isReminderSet: boolean;
  onRemindMe: () => void;
  /**
   * Can be called whether the reminder is set or not.
   */
  onContinue: () => void;
}

/** Offers to remind the player of the next daily bonus. The button lies over the words that tell of its success. */
export const DailyBonusReminder = ({ isReminderSet, onRemindMe, onContinue }: DailyBonusReminderProps) => (
  <>
    {!isReminderSet && <Hint />}
    <div className={classes.reminder}>
      <ButtonBarShape>
        <TextIconChecked>{t("dailyBonus.reminderActivated")}</TextIconChecked>
        {!isReminderSet && (
          <Button styleCSS="big" onAction={onRemindMe}>
            {t("dailyBonus.remindMe")}
          </Button>
        )}
      </ButtonBarShape>
      <div className={classes.next}>
        <Button styleCSS="medium" onAction={onContinue}>
          {t("dailyBonus.continue")}
        </Button>
      </div>
      <div className={classes.note}>
        <SettingsNote />
      </div>
    </div>
  </>
);
