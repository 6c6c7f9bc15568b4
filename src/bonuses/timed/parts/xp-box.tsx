/*
 * Shows the star of the player's level with the credits it brings. This part is always drawn as
 * active, since it needs nothing more from the player.
 */
import { t } from "#core/i18n/i18n.ts";
import { LevelStarPrestige } from "#ui-kit/avatars/level-star-prestige.tsx";
import { BonusWithText } from "./bonus-with-text.tsx";
import classes from "./xp-box.module.css";

type XpBoxProps = { userLevelId: number; levelCredits: number };

/** What the player's level brings. */
export const XpBox = ({ userLevelId, levelCredits }: XpBoxProps) => (
  <div>
    <div className={classes.star}>
      <LevelStarPrestige levelId={userLevelId} />
    </div>
    <BonusWithText text={t("common.yourLevel")} bonusValue={levelCredits} active />
  </div>
);
