import { t } from "#core/i18n/i18n.ts";
import classes from "./level-badge.module.css";
import { LevelStar } from "./level-star.tsx";

type LevelBadgeProps = {
  minLevelId: number;
  /** The side of the card on which the star lies. */
  type: "left" | "right";
};

/** On a game's card: the level that unlocks the game. */
export const LevelBadge = ({ minLevelId, type }: LevelBadgeProps) => (
  <div className={classes.badge}>
    <div className={classes[`star-${type}`]}>
      <LevelStar levelId={minLevelId} styleCSS="small" />
    </div>
    <div className={classes.pill}>{t("common.unlock")}</div>
  </div>
);
