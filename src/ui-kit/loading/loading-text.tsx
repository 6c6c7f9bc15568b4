import { t } from "#core/i18n/i18n.ts";
import classes from "./loading-text.module.css";

/** Tells that the game is loaded and about to start. */
export const LoadingText = () => <div className={classes.details}>{t("games.load.status.loaded")}</div>;
