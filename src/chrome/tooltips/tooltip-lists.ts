/** How the tooltips differ, apart from what they say. */
import type { TooltipAlignment, TooltipType } from "./tooltip-records.ts";

/** These lie over the page, and under everything that covers it. */
export const PAGE_TOOLTIP_TYPES: readonly TooltipType[] = [
  "GAME_START_BUTTON",
  "GAME_MAX_BET_BUTTON",
  "GAME_TITLE_BAR_XP",
  "LOBBY_TIMED_BONUS_BUTTON",
  "LOBBY_TEAM_UNLOCKED",
  "TEAM_MISSIONS_FIRST_CONTRIBUTION",
  "TEAM_MISSIONS_MISSION_FAILED",
  "TEAM_LEAGUE_FIRST_CONTRIBUTION",
  "MYSTERY",
  "SLOT_TOUR_GOAL",
  "VIP_BONUS_READY",
  "VIP_DOWNGRADE_WARNING",
  "AGE_GATE_INVALID",
  "HIGHROLLER_LEVEL_PROGRESS",
];

/** These explain something in a popup. The others belong to overlays. */
export const POPUP_TOOLTIP_TYPES: readonly TooltipType[] = [
  "PURCHASE_PAYMENT_DETAILS_COUNTRY_NOT_ALLOWED_ANYMORE",
  "PURCHASE_PAYMENT_DETAILS_REASON_FOR_DATA_COLLECTION",
  "HIGHROLLER_LEVELS_XP_POPUP",
];

/** These lie over the running game, which has the touches on it to itself. */
export const GAME_TOOLTIP_TYPES: readonly TooltipType[] = [
  "GAME_START_BUTTON",
  "GAME_MAX_BET_BUTTON",
  "GAME_TITLE_BAR_XP",
];

/** The player may go on behind these: the others swallow the tap that closes them. */
export const UNBLOCKED_TOOLTIP_TYPES: readonly TooltipType[] = [
  ...GAME_TOOLTIP_TYPES,
  "AGE_GATE_INVALID",
  "TEAM_MISSIONS_TEAM_NAME_VALIDATION_ERROR",
  "PURCHASE_PAYMENT_DETAILS_COUNTRY_NOT_ALLOWED_ANYMORE",
];

/** Around these the screen goes dark. */
export const DARKENING_TOOLTIP_TYPES: readonly TooltipType[] = [
  "LOBBY_TIMED_BONUS_BUTTON",
  "LOBBY_TEAM_UNLOCKED",
  "SPECIAL_TOUR",
];

/** These appear while the player is busy: a tap that was meant for the game must not close them unread. */
export const DELAYED_HIDE_TOOLTIP_TYPES: readonly TooltipType[] = [
  "GAME_TITLE_BAR_XP",
  "TEAM_MISSIONS_FIRST_CONTRIBUTION",
  "TEAM_MISSIONS_MISSION_FAILED",
];

/** These show by themselves, until the player has seen them. What matters most comes first. */
export const AUTOMATIC_TOOLTIP_TYPES: readonly TooltipType[] = [
  "GAME_START_BUTTON",
  "GAME_MAX_BET_BUTTON",
  "GAME_TITLE_BAR_XP",
  "SLOT_TOUR_GOAL",
  "TEAM_MISSIONS_FIRST_CONTRIBUTION",
  "TEAM_MISSIONS_MISSION_FAILED",
  "TEAM_LEAGUE_FIRST_CONTRIBUTION",
  "VIP_BONUS_READY",
  "LOBBY_TIMED_BONUS_BUTTON",
  "LOBBY_TEAM_UNLOCKED",
];

/** Lessons for beginners. */
export const TUTORIAL_TOOLTIP_TYPES: readonly TooltipType[] = [
  ...GAME_TOOLTIP_TYPES,
  "LOBBY_TIMED_BONUS_BUTTON",
];

/** Bubbles of a shape of their own open to these sides. */
export const TOOLTIP_ALIGNMENTS: { readonly [Type in TooltipType]?: readonly TooltipAlignment[] } = {
  GAME_START_BUTTON: ["left"],
  GAME_MAX_BET_BUTTON: ["top-left"],
  GAME_TITLE_BAR_XP: ["top"],
  LOBBY_TIMED_BONUS_BUTTON: ["top"],
  LOBBY_TEAM_UNLOCKED: ["top"],
  TEAM_MISSIONS_FIRST_CONTRIBUTION: ["right"],
  TEAM_MISSIONS_MISSION_FAILED: ["right"],
  SLOT_TOUR_GOAL: ["right"],
  FRIENDS_LIST_INACTIVE_POKED: ["right", "left"],
  DAILY_BONUS_XP: ["bottom-left"],
  DAILY_BONUS_LOGIN_STREAK: ["top", "top-left", "bottom-left"],
  DAILY_BONUS_FRIENDS: ["top", "top-left", "bottom-left"],
  DAILY_BONUS_VIP: ["top", "top-left", "bottom-left"],
  DAILY_BONUS_PARTNER_APPS: ["top-left"],
  TEAM_MISSIONS_TEAM_NAME_VALIDATION_ERROR: ["right"],
  TEAM_MISSIONS_MISSION_OVERVIEW_GOALS: ["right"],
  TEAM_MISSIONS_POINTS: ["left"],
  PIGGY_BANK_FILL_LEVEL: ["right-pointer-bottom"],
  PIGGY_BANK_NEW_LEVEL: ["right-pointer-bottom"],
  TEAM_LEAGUES_POINTS: ["bottom-left"],
  SPECIAL_TOUR: ["right", "left"],
  HIGHROLLER_LEVELS_XP_POPUP: ["top"],
};
