/*
 * Shows a success badge and a text in place of an empty list of inactive friends.
 */
import { t } from "#core/i18n/i18n.ts";
import { SuccessBadge } from "#ui-kit/badges/success-badge.tsx";
import classes from "./no-inactive-friends.module.css";

export const NoInactiveFriends = () => (
  <div className={classes.content}>
    <SuccessBadge />
    <p>{t("overlays.friends.inactive.empty")}</p>
  </div>
);
