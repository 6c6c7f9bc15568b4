/*
 * Sets the translation of `common.new` in a badge, looked up at each render.
 */
import { t } from "#core/i18n/i18n.ts";
import classes from "./new-badge.module.css";

export const NewBadge = () => <span className={classes.badge}>{t("common.new")}</span>;
