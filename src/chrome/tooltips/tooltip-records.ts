/** Tooltips, each of which explains one place on the screen. */
import type label from "#styles/labels/label.module.css";
import type { LookOf } from "#styles/looks.ts";
import type { MissionGoalKey, TeamMissionRecord } from "#teams/team-contest-records.ts";
import type { VipBenefitKey } from "#vip/benefits/vip-benefits.ts";
import type { VipLevelRecord } from "#vip/vip-records.ts";

/** What each tooltip has to know of the place that it explains. */
export interface TooltipData {
  GAME_START_BUTTON: undefined;
  GAME_MAX_BET_BUTTON: undefined;
  GAME_TITLE_BAR_XP: undefined;
  LOBBY_TIMED_BONUS_BUTTON: undefined;
  LOBBY_TEAM_UNLOCKED: undefined;
  TEAM_MISSIONS_FIRST_CONTRIBUTION: undefined;
  TEAM_MISSIONS_MISSION_FAILED: undefined;
  TEAM_LEAGUE_FIRST_CONTRIBUTION: undefined;
  MYSTERY: undefined;
  SLOT_TOUR_GOAL: undefined;
  VIP_BONUS_READY: undefined;
  VIP_DOWNGRADE_WARNING: undefined;
  AGE_GATE_INVALID: undefined;
  /** How far the player has come in a game's current level, in percent. */
  HIGHROLLER_LEVEL_PROGRESS: { highrollerLevel: number; percentage: number };

  FRIENDS_LIST_INACTIVE_POKED: { name: string };
  VIP_LEVEL_BENEFITS: { vipLevel: VipLevelRecord; isCurrentLevel: boolean };
  SHOP_NEW_LEVEL: undefined;
  PREFERENCES_PROFILE_FRIEND_APPEARANCE: undefined;
  DAILY_BONUS_XP: { bonusId: number };
  DAILY_BONUS_LOGIN_STREAK: { bonusId: number };
  DAILY_BONUS_FRIENDS: { bonusId: number };
  DAILY_BONUS_VIP: { bonusId: number };
  DAILY_BONUS_PARTNER_APPS: { bonusId: number };
  PARTNER_APPS_DAILY_BONUS: { percent: number };
  PARTNER_APPS_VIP: undefined;
  PARTNER_APPS_MOBILE_ONLY: undefined;
  PARTNER_APPS_TITLE: undefined;
  AVATAR_DROPS: undefined;
  TEAM_MISSIONS_CREATE_TEAM_FOR_FREE: undefined;
  TEAM_MISSIONS_TEAM_NAME_VALIDATION_ERROR: { description: string };
  TEAM_MISSIONS_MEMBERS_MEMBER_COUNT: undefined;
  TEAM_MISSIONS_MEMBERS_USER_LEVEL: undefined;
  TEAM_MISSIONS_MEMBERS_ACTIVITY: undefined;
  TEAM_MISSIONS_MEMBERS_MISSION_POINTS: undefined;
  TEAM_MISSIONS_MISSION_OVERVIEW_GOALS: {
    teamMission: Pick<TeamMissionRecord, MissionGoalKey>;
    estimatedMissionPointsPerGoal?: Partial<Record<MissionGoalKey, number>>;
  };
  TEAM_MISSIONS_MISSION_OVERVIEW_MEMBER_LEFT: { name: string };
  TEAM_MISSIONS_BONUS_PERCENTAGE: undefined;
  TEAM_MISSIONS_POINTS: { teamLevel: number; maxPoints: number };
  TERMS_AND_CONDITIONS_SUPPORT_ID: { supportId: string };
  PIGGY_BANK_FILL_LEVEL: undefined;
  PIGGY_BANK_NEW_LEVEL: undefined;
  TEAM_OVERVIEW_ACCESSIBILITY: { description: string };
  TEAM_LEAGUES_SEASON_BONUS: undefined;
  TEAM_LEAGUES_POINTS: undefined;
  SPECIAL_TOUR: undefined;
  VIP_LEVEL_CASHBACK: undefined;
  ARCADE_REWARD_POOL: undefined;
  ARCADE_LEADERBOARD_RANK: { number: number };

  VIP_LEVEL_BENEFIT_EXPLANATION: { benefitKey: VipBenefitKey };
  PURCHASE_PAYMENT_DETAILS_COUNTRY_NOT_ALLOWED_ANYMORE: undefined;
  PURCHASE_PAYMENT_DETAILS_REASON_FOR_DATA_COLLECTION: undefined;
  HIGHROLLER_LEVELS_XP_POPUP: undefined;
}

export type TooltipType = keyof TooltipData;

/** The side of its place to which the bubble opens, or the middle of the screen. */
export type TooltipAlignment = LookOf<typeof label>;

/** A place that a tooltip explains. */
export type TooltipAnchor = {
  [Type in TooltipType]: {
    type: Type;
    /** Tells apart several places of one type. */
    index?: number;
    alignment?: TooltipAlignment;
  } & (TooltipData[Type] extends undefined ? { data?: undefined } : { data: TooltipData[Type] });
}[TooltipType];

/** A place that is on the screen, in pixels, with the point that the tip of the bubble's pointer touches. */
export type TooltipRegistration = TooltipAnchor & {
  index: number;
  alignment: TooltipAlignment;
  position: { top: number; left: number };
  place: { top: number; left: number; width: number; height: number };
};
