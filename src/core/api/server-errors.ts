/** How the game server names its refusals, and what it tells with them. */
import type { ApiBonus } from "#bonuses/bonus-records.ts";
import type { ApiUser, LoginProfileRecord, UserBalances } from "#profile/player-records.ts";
import type { ApiUserVoucher } from "#shop/shop-records.ts";

export type ServerErrorType =
  // the session as a whole
  | "maintenance"
  | "overload"
  | "terms_and_conditions_required"
  | "unauthorized"
  | "user_blocked"
  // accounts and purchase limits
  | "above_default_or_support_limit"
  | "above_limit"
  | "below_minimum"
  | "currency_mismatch"
  | "different_users"
  | "email_required"
  | "invalid_device"
  | "invalid_email_token"
  | "send_limit_reached_count"
  | "send_limit_reached_time"
  | "too_many_connects"
  | "user_not_registered"
  // games and game sessions
  | "game_session_already_exists"
  | "goal_completed"
  | "no_game"
  | "no_game_version"
  | "spin_off_game_id_mismatch"
  | "spin_off_game_inactive"
  | "spin_off_not_started"
  | "unknown_spin_off"
  | "webgl_required"
  // purchases
  | "card_invalid"
  | "country_code_mismatch"
  | "currency_invalid"
  | "currency_not_supported"
  | "currency_unavailable"
  | "invalid_payment_detail"
  | "nothing_to_delete"
  | "pending"
  | "purchase_in_progress"
  | "purchase_refused"
  | "refused"
  | "spin_cost_too_high"
  | "unprocessable_entity"
  | "unprocessable_purchase"
  // bonuses, surveys and slot tours
  | "already_claimed"
  | "already_started"
  | "expired"
  | "limit_reached"
  | "not_enough_tickets"
  | "not_redeemable"
  | "not_targeted"
  // friends
  | "already_friends"
  | "can_not_accept_own_request"
  | "current_user_reached_friend_limit"
  | "friend_request_already_exists"
  | "invalid_invite_link"
  | "not_friends"
  | "sender_reached_friend_limit"
  | "user_not_inactive"
  // teams
  | "already_demoted"
  | "already_member"
  | "already_promoted"
  | "already_team_member"
  | "forbidden"
  | "insufficient_credits"
  | "insufficient_min_level"
  | "invalid_invite_token"
  | "invite_token_required"
  | "kick_cooldown"
  | "kick_cooldown_active"
  | "name_already_exists"
  | "name_not_allowed"
  | "name_required"
  | "no_coadmin_available"
  | "no_mission_available"
  | "no_suitable_teams_available"
  | "not_a_team_member"
  | "profile_required"
  | "rejoin_cooldown_active"
  | "team_full"
  | "unknown_avatar"
  | "unknown_team";

/** The error record of a refusal. Empty when the server gave none, or no answer came at all. */
export interface ServerInfo {
  type?: ServerErrorType;
  /** With the send limits and the teams' cooldowns. */
  secondsRemaining?: number;
  /** With the purchase limits. */
  limit?: { amount: number; currency: string; type: string };
  leftToSpend?: number | string;
  currentCurrency?: string;
  /** With "different_users": whose the login profile is. */
  user?: ApiUser;
  profile?: LoginProfileRecord;
  /** With "too_many_connects". */
  timeFrameOfLimitInHours?: number;
  userConnectsLimit?: number;
  /** With "not_redeemable", and when a voucher couldn't be marked as seen. */
  userVoucher?: ApiUserVoucher;
  /** With "already_claimed": the bonus as it was, and what the player has now. */
  bonus?: ApiBonus;
  balances?: UserBalances;
  /** With "spin_cost_too_high". */
  fillPercentageNeeded?: number;
  /** With any failed completion of a purchase. */
  paymentError?: boolean;
  retryLater?: boolean;
  /** With "user_blocked". A block without an end is for good. */
  blockedUntil?: string;
  reason?: string;
  supportId?: string;
}
