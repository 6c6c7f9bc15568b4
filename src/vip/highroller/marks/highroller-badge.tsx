/*
 * Renders a translated plaque, followed by the level number or, at level 0, by an empty span in
 * the locked look, so a 0 is never printed.
 */
import { t } from "#core/i18n/i18n.ts";
import classes from "./highroller-badge.module.css";

type HighrollerBadgeProps = {
  type: "slot-ui" | "overlay-header";
  /** 0 as long as all levels are locked. */
  highrollerLevel: number;
};

export const HighrollerBadge = ({ type, highrollerLevel }: HighrollerBadgeProps) => (
  <div className={classes[type]}>
    {t("lobby.filter.highrollers")}
    {highrollerLevel ? (
      <span className={classes["bundle-level"]}>{highrollerLevel}</span>
    ) : (
      <span className={classes.locked} />
    )}
  </div>
);
