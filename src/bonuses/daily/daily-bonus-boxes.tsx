/** What the daily bonus is made of: each part with its credits, and with a question mark that tells what it depends on. */
import type { ReactNode } from "react";
import { TooltipPosition } from "#chrome/tooltips/tooltip-position.tsx";
import { formatDailyBonusMaxNumber } from "#core/i18n/formats.ts";
import { CreditsFontStyle } from "#ui-kit/amounts/credits-font-style.tsx";
import { CreditsWithCoin } from "#ui-kit/amounts/credits-with-coin.tsx";
import { LevelStarPrestige } from "#ui-kit/avatars/level-star-prestige.tsx";
import { VipLogoBadge } from "#vip/badges/vip-logo-badge.tsx";
import type { BonusRecord } from "../bonus-records.ts";
import classes from "./daily-bonus-boxes.module.css";

/**
 * The record is narrowed to the daily kind, so the boxes can read fields such as `loginCredits` or
 * `vipLevel` without a check. Whoever renders them has to make sure of the type first.
 */
type DailyBonusBoxProps = { bonus: BonusRecord<"daily"> };

/** The greatest part, from which the others are counted. */
export const DailyBonusXpBox = ({ bonus: { id, userLevelId, levelCredits } }: DailyBonusBoxProps) => (
  <div className={classes["box-xp"]}>
    <TooltipPosition type="DAILY_BONUS_XP" data={{ bonusId: id }}>
      <span className={classes.questionmark} />
    </TooltipPosition>
    <div className={classes.xp}>
      <LevelStarPrestige levelId={userLevelId} />
    </div>
    <div className={classes.value}>
      <CreditsFontStyle>
        <CreditsWithCoin credits={levelCredits} styleCSS="xs-coin" />
      </CreditsFontStyle>
    </div>
  </div>
);

/**
 * What differs between the small boxes. The tooltip gets only the bonus id, so it has to look up
 * for itself what it tells of the bonus.
 */
type SmallBoxProps = {
  bonusId: number;
  tooltipType:
    | "DAILY_BONUS_LOGIN_STREAK"
    | "DAILY_BONUS_FRIENDS"
    | "DAILY_BONUS_PARTNER_APPS"
    | "DAILY_BONUS_VIP";
  /**
   * Also the name of the class in the CSS module that draws the picture, so a new figure needs a
   * class of the same name there.
   */
  figure: "login-calendar" | "friends" | "partner-apps" | "vip";
  /**
   * Shown with a plus sign in front, as an addition to the part in the XP box.
   */
  credits: number;
  children: ReactNode;
};

/**
 * The children lie within the figure, beside the question mark, and the credits stand below in a
 * row of their own. A change here reaches the four boxes that follow.
 */
const SmallBox = ({ bonusId, tooltipType, figure, credits, children }: SmallBoxProps) => (
  <div className={classes.box}>
    <div className={classes[figure]}>
      {children}
      <TooltipPosition type={tooltipType} data={{ bonusId }}>
        <span className={classes.questionmark} />
      </TooltipPosition>
    </div>
    <div className={classes.value}>
      <CreditsFontStyle>
        <span className={classes.plus}>+</span>
        <CreditsWithCoin credits={credits} styleCSS="xs-coin" />
      </CreditsFontStyle>
    </div>
  </div>
);

/**
 * The figure carries the streak together with its maximum, while the credits come ready from the
 * record. Nothing is calculated from the streak here.
 */
export const DailyBonusLoginStreakBox = ({ bonus }: DailyBonusBoxProps) => (
  <SmallBox
    bonusId={bonus.id}
    tooltipType="DAILY_BONUS_LOGIN_STREAK"
    figure="login-calendar"
    credits={bonus.loginCredits}
  >
    {formatDailyBonusMaxNumber(bonus.loginStreak, bonus.maxLoginStreak)}
  </SmallBox>
);

/**
 * Built like the streak, with the number of active friends and the maximum.
 */
export const DailyBonusFriendsBox = ({ bonus }: DailyBonusBoxProps) => (
  <SmallBox
    bonusId={bonus.id}
    tooltipType="DAILY_BONUS_FRIENDS"
    figure="friends"
    credits={bonus.friendCredits}
  >
    {formatDailyBonusMaxNumber(bonus.activeFriendsCount, bonus.maxFriendsCount)}
  </SmallBox>
);

/**
 * The bare count is shown, as no maximum is passed for the apps.
 */
export const DailyBonusPartnerAppsBox = ({ bonus }: DailyBonusBoxProps) => (
  <SmallBox
    bonusId={bonus.id}
    tooltipType="DAILY_BONUS_PARTNER_APPS"
    figure="partner-apps"
    credits={bonus.mirnCredits}
  >
    {bonus.mirnAffiliatedAppsCount}
  </SmallBox>
);

/**
 * A badge for the VIP level takes the place of a number.
 */
export const DailyBonusVipBox = ({ bonus }: DailyBonusBoxProps) => (
  <SmallBox bonusId={bonus.id} tooltipType="DAILY_BONUS_VIP" figure="vip" credits={bonus.vipCredits}>
    <VipLogoBadge status={bonus.vipLevel} />
  </SmallBox>
);
