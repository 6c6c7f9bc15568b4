import { t } from "#core/i18n/i18n.ts";
import classes from "#ui-kit/badges/in-game-badge.module.css";
import { MysteryRemaining } from "./mystery-remaining.tsx";

/** Tells what is special about this game for the player. */
export const InGameBadge = ({ type }: { type: "tutorial" | "mystery" }) =>
  type === "mystery" ? (
    <MysteryRemaining />
  ) : (
    <div className={classes.tutorial}>{t("game.tutorial.badge")}</div>
  );
