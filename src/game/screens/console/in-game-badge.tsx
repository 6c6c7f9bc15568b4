import { t } from "#core/i18n/i18n.ts";
import classes from "#ui-kit/badges/in-game-badge.module.css";

/** Tells what is special about this game for the player. */
export const InGameBadge = ({ type }: { type: "tutorial" }) => (
  <div className={classes[type]}>{t("game.tutorial.badge")}</div>
);
