import { showRegisterPopup } from "#accounts/connect/register-thunks.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { Button } from "../../controls/button.tsx";
import classes from "./login-reminder-footer.module.css";

type LoginReminderFooterProps = {
  /** What the player would lose is a game, and not a bonus. */
  useGameDescription?: boolean;
};

/** Invites a guest to register. */
export function LoginReminderFooter({ useGameDescription }: LoginReminderFooterProps) {
  const dispatch = useAppDispatch();
  return (
    <div className={classes.container}>
      <p>{t(`popups.footer.connectReminder.${useGameDescription ? "gameDescription" : "description"}`)}</p>
      <Button onAction={() => dispatch(showRegisterPopup())}>
        {t("overlays.preferences.account.register.button")}
      </Button>
    </div>
  );
}
