/*
 * Draws the popup on the player's level from what the store knows of it. XpPopup picks the look
 * and the progress bar, which differ for common and legendary levels, and closes itself through
 * hidePopup("xp"). If no level-up is due and the next level brings credits, it adds NextLevel,
 * which lists the bonus, a milestone if there is one, and the highest bet as Rows.
 */
import { BonusCalculations } from "#bonuses/bonus-calculations.ts";
import { BonusPromotionSelectors } from "#bonuses/events/bonus-promotion-selectors.ts";
import { BonusPromotionType } from "#bonuses/promotion-records.ts";
import { formatCredits } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { isHighrollerLevelsFeatureEnabled } from "#core/settings/feature-flags-state.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { selectGameSessionHighrollerLevel } from "#game/session/game-play-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { PrestigeStars } from "#ui-kit/avatars/prestige-stars.tsx";
import { LevelUpProgressBar } from "#ui-kit/frames/level-up-progress-bar.tsx";
import { PopupShellNew } from "#ui-kit/popups/popup-shell-new.tsx";
import {
  getLevelNumber,
  hasEarnedNewPrestigeGem,
  hasPrestigeGems,
  isLegendaryLevel,
  LAST_COMMON_LEVEL,
} from "../../legendary-levels.ts";
import { BET_FIELDS, type NextLevelRecord } from "../../level-records.ts";
import { LevelSelectors } from "../../level-selectors.ts";
import { selectLevel } from "../../level-state.ts";
import { Row } from "./row.tsx";
import classes from "./xp-popup.module.css";

/** What the player's level means, and what the next one brings. */
export default function XpPopup() {
  const dispatch = useAppDispatch();
  const levelId = useAppSelector(LevelSelectors.levelId);
  // While a level-up is due, points equals xp, so progress is shown as complete, and NextLevel is
  // left out.
  const isLevelUpDue = useAppSelector(LevelSelectors.isLevelUpDue);
  // Until the points are known they count as 0 of 0, and without next there is no NextLevel.
  const { levelXp = 0, xp = 0, next } = useAppSelector(selectLevel);
  // What is known by then is about the new level, which has yet to be celebrated.
  const points = isLevelUpDue ? xp : levelXp;
  const isLegendary = isLegendaryLevel(levelId);
  const legendaryLook = hasPrestigeGems(levelId)
    ? "popup-light-yellow-red-rays"
    : "popup-light-yellow-top-rays";
  // The legendary bar counts levels, not points: getLevelNumber(levelId) out of LAST_COMMON_LEVEL,
  // with its goal that many levels ahead. The points towards the very next level then appear only
  // as the text of the Row, which gets no credits and so shows no amount.
  return (
    <PopupShellNew
      styles={classes}
      styleCSS={isLegendary ? legendaryLook : "popup-blue-top-rays"}
      onActionCloseBtn={() => dispatch(UiActions.hidePopup("xp"))}
    >
      <h1>{t("popups.xp.yourLevel")}</h1>
      {isLegendary ? (
        <>
          <LevelUpProgressBar
            type="legendary-xp"
            levelId={levelId}
            nextLevelId={levelId + LAST_COMMON_LEVEL}
            points={getLevelNumber(levelId)}
            pointsRequired={LAST_COMMON_LEVEL}
          />
          <PrestigeStars levelId={levelId} styleCSS="xp-popup" />
          <Row label={`${t("popups.xp.xp")} ${formatCredits(points)}/${formatCredits(xp)}`} />
        </>
      ) : (
        <LevelUpProgressBar
          type="xp"
          levelId={levelId}
          nextLevelId={levelId + 1}
          points={points}
          pointsRequired={xp}
        />
      )}
      {!isLevelUpDue && next && next.levelUpBonusCredits > 0 && (
        <NextLevel levelId={levelId + 1} next={next} />
      )}
    </PopupShellNew>
  );
}

/**
 * levelId is already the coming level, one above the player's. The headline can therefore be
 * legendary while the popup around it still has the common look.
 */
function NextLevel({ levelId, next }: { levelId: number; next: NextLevelRecord }) {
  const highrollerLevel = useAppSelector(selectGameSessionHighrollerLevel);
  const hasHighrollerLevels = useAppSelector(isHighrollerLevelsFeatureEnabled);
  // Only a promotion of type CREDITS changes the amount. With another type, or none, Row gets
  // undefined and shows the plain bonus.
  const promotion = useAppSelector(BonusPromotionSelectors.currentBonusPromotionOfType("level_up"));
  // The milestone may be null, which the credits prop doesn't accept, hence the `?? undefined`
  // below. Null, undefined and 0 all drop that row.
  const { levelUpBonusCredits, levelUpBonusTickets, milestoneBonusCredits } = next;
  // Holds names of fields, not amounts: betFields.maxBet is the key under which next keeps the
  // highest bet. A highroller level without an entry uses that of level 0.
  const betFields = BET_FIELDS[highrollerLevel] ?? BET_FIELDS[0];
  const isLegendary = isLegendaryLevel(levelId);
  return (
    <>
      <p className={classes[isLegendary ? "sub-headline-legendary" : "sub-headline"]}>
        {t("popups.xp.note")}
      </p>
      <Row
        label={t("overlays.levelUp.levelBonus")}
        credits={levelUpBonusCredits}
        tickets={levelUpBonusTickets}
        levelUpPromotionCredits={
          promotion?.type === BonusPromotionType.CREDITS
            ? BonusCalculations.calculateCredits(levelUpBonusCredits, promotion.percentage)
            : undefined
        }
      />
      {Boolean(milestoneBonusCredits) && (
        <Row
          label={t(
            hasEarnedNewPrestigeGem(levelId)
              ? "popups.xp.legendary.prestigeReward.next"
              : "popups.xp.legendary.nextMilestone",
          )}
          credits={milestoneBonusCredits ?? undefined}
          shouldShowChestIcon
        />
      )}
      <Row
        label={t("popups.xp.maxBet")}
        credits={next[betFields.maxBet]}
        shouldShowInfoIcon={hasHighrollerLevels}
      />
    </>
  );
}
