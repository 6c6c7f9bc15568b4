import { t } from "#core/i18n/i18n.ts";
import classes from "./shop-level-notification.module.css";

/** The shop has more for the player's new level. */
export const ShopLevelNotification = () => <div className={classes["new-tag"]}>{t("common.new")}</div>;
