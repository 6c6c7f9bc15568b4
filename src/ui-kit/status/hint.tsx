import { t } from "#core/i18n/i18n.ts";
import classes from "./hint.module.css";

/** Urges the player to let the app remind them of the daily bonus. */
export const Hint = () => <div className={classes["reminder-hint"]}>{t("dailyBonus.reminderHint")}</div>;
