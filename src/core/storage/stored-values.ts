/** Every key of the device's storage with the one type of its value. */
import type { InboundTask } from "#chrome/inbound/inbound-records.ts";
import type { TooltipType } from "#chrome/tooltips/tooltip-records.ts";
import type { IncompleteGameStatus, LocalGameVersion } from "#device/local-games/local-game-records.ts";
import type { LocalScreenshotRecord } from "#friends/screenshots/screenshots-state.ts";
import type { GameOutroMiscBoxType, PlayedGame } from "#game/session/game-session-records.ts";
import type { PreferencesState } from "#game/session/preferences-state.ts";
import type { FavouriteEntry } from "#lobby/state/lobby-records.ts";
import type { ContinuablePurchase } from "#shop/purchase-records.ts";

export interface StoredValues {
  APP_STARTS_UNTIL_UPDATE_NUDGE: number;
  ARCADE_ROOM_SEEN_IDS: number[];
  AVATAR_AND_NAME: { name?: string | null; avatarUrl?: string | null };
  AVATAR_DROPS_SEEN: number[];
  /** Answers of the game server that need not be sent again, as JSON. */
  CACHE_API: string;
  DAILY_BONUS_STREAK: number;
  DEACTIVATE_APPLE_PROFILE: boolean;
  /** What the development build pretends to have installed, by game id. */
  DEVELOPMENT_INSTALLED_VERSIONS: Record<string, LocalGameVersion>;
  /** Names this browser to the game server, which keeps the guest's account under it. */
  DEVICE_IDENTIFIER: string;
  EMAIL_PROFILE_AUTO_CONFIRM_SWITCH: boolean;
  EMAIL_PROFILE_VERIFICATION_EMAIL: string;
  GAME_HAS_UNCOLLECTED_CREDITS: boolean;
  /** By day, as "yyyyMMdd". */
  GAME_IDS_PER_DAY: Record<string, number[]>;
  GAME_LAST_BET: number;
  GAME_LAST_ENTERED: number;
  GAME_OUTRO_MISC_BOX_TYPES_SEEN: GameOutroMiscBoxType[];
  GAME_OUTRO_MISC_UNSEEN_COUNT: number;
  GAME_OUTRO_PROMOTION_UNSEEN_COUNT: number;
  GAME_OUTRO_VIDEO_ADS_LAST_SEEN_DATE: number;
  GAME_TIME_OF_LAST_ACTION: number;
  HIGHROLLER_HAS_SEEN_GENERAL_ONBOARDING: boolean;
  INBOUND_TASKS: InboundTask[];
  INVITE_LINK: string;
  IS_LOBBY_MODE_HIGHROLLER: boolean;
  LAST_APP_VERSION: string;
  LAST_PLAYED_GAMES: PlayedGame[];
  LAST_SEEN_FULL_PIGGY_BANK: number;
  LAST_TEAM_DETAILS: { teamId?: number; levelId?: number; name: string };
  /** In bytes, by game id. */
  LOCAL_GAME_FILE_SIZES: Record<string, number>;
  /** By game id. */
  LOCAL_GAME_INCOMPLETE_GAMES: Record<string, IncompleteGameStatus>;
  /** By support id. */
  LOGIN_DATA: Record<string, LoginData>;
  NOTIFICATIONS_LOCAL_DAILY_BONUS_EXPIRATION_DATE: number;
  NOTIFICATIONS_LOCAL_SUBSCRIPTIONS: string[];
  /** Ids of the partner apps whose link was asked for. */
  OUTGOING_MIRN_REQUESTS: string[];
  PREFERENCES: PreferencesState;
  PROFILE_ONBOARDING_DONE: boolean;
  PROMOTION_SEEN_IDS: number[];
  /** The last day as "yyyyMMdd". */
  RATE_LOGGED_IN_DAYS: { count: number; lastDay: string };
  RATE_SKIPPED_DATE: number;
  /** By screenshot id. */
  SCREENSHOTS: Record<string, LocalScreenshotRecord>;
  SHOP_INCOMPLETE_PURCHASES: ContinuablePurchase[];
  SHOP_PROVIDER_CURRENCY: string;
  SLOT_TOURS_HAS_SEEN_TUTORIAL: boolean;
  SPINS_BEFORE_NEWCOMER_LOTTERY_CLAIMED: number;
  TEAM_HAS_SEEN_TUTORIAL: boolean;
  TEAM_INVITE_LINK: { teamId: number; inviteLink: string };
  TIMED_BONUS_LAST_BOX_INDEX_SEEN: number;
  TIMED_SHOP_BONUS_LAST_ID_SEEN: number;
  TOOLTIPS_SEEN: TooltipType[];
  UI_GAME_DRAWER_OPEN: boolean;
  /** The favourite games. */
  UI_LOBBY: FavouriteEntry[];
  UI_TEAM_LEAGUES_LAST_DIVISOR_SEEN: number;
  UNITY_ADS_PRIVACY_POLICY_ACCEPTED: boolean;
  VIDEO_ADS_LAST_SEEN_DATE: number;
  VIP_DOWNGRADE_POPUP_SHOWN_AT: number;
  VIP_DOWNGRADE_WARNING_POPUP_SHOWN_AT: number;
  VIP_DOWNGRADE_WARNING_TOOLTIP_SHOWN_AT: number;
}

/** Lets the player return to an account that was used on this device. */
export interface LoginData {
  userDeviceSecret: string;
  avatarUrl?: string | null;
  name?: string | null;
}
