/*
 * Shows the translated mystery bonus text in its own style.
 */
import { t } from "#core/i18n/i18n.ts";
import classes from "./mystery-badge-text.module.css";

export const MysteryBadgeText = () => (
  <div className={classes["mystery-badge-text"]}>{t("common.mysteryBonus")}</div>
);
