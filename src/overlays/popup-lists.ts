/** How the popups rank, and which of them go by themselves. */
import type { OverlayType, PopupType } from "./ui-records.ts";

/** Nothing goes on before these are settled. */
export const TOP_PRIORITY_POPUP_TYPES: readonly PopupType[] = [
  "offline",
  "error-multiple-sessions",
  "error-unauthorized",
  "error-maintenance",
  "error-unexpected-restart",
  "app-resume-loading",
];

/** What the player is in the middle of: a consent, a purchase, a game that has lost its server. */
export const HIGH_PRIORITY_POPUP_TYPES: readonly PopupType[] = [
  "consent-text",
  "terms-and-conditions",
  "push-login",
  "purchase-payment-details",
  "purchase-payment-method",
  "purchase-verifying",
  "purchase-success",
  "error-game-connection",
  "game-load-error",
  "game-general-error",
  "game-inactivity-warning",
  "sorvak-disconnected",
  "waiting-for-server",
];

/** What answers the player's last tap: the newest shows first. */
export const NORMAL_PRIORITY_POPUP_TYPES: readonly PopupType[] = [
  "advertising-id-activation",
  "already-playing-slot-tour",
  "announcement-content",
  "arcade-room-bonus",
  "arcade-room-info",
  "arcade-room-submission-error",
  "arcade-submit-score",
  "avatar-add-error",
  "avatar-info",
  "bonus-already-claimed",
  "bonus-claim-error",
  "bonus-claim-success",
  "bonus-claim-success-vip",
  "branch-adblock-error",
  "campaign-not-found",
  "campaign-not-targeted",
  "closed-game-session-information",
  "confirm-special-slot-tour-start",
  "confirm-standard-slot-tour-start",
  "consent-marketing",
  "consent-marketing-revoke",
  "deal-not-available",
  "end-slot-tour-confirmation",
  "error-game-session-already-exists",
  "error-no-email-client",
  "game-leave-confirmation",
  "game-loading-error-submitted",
  "game-not-supported",
  "game-unavailable",
  "google-play-version-purchase-error",
  "highlight-game",
  "highlight-game-highroller-levelup",
  "highroller-bundle-info",
  "inbox-not-available",
  "invite-link-cannot-accept-own-request",
  "invite-link-current-user-reached-friend-limit",
  "invite-link-invalid",
  "invite-link-sender-reached-friend-limit",
  "known-handled-error",
  "language-selection",
  "loading",
  "no-slot-battle-running",
  "no-spin-off-running",
  "notification-permission-denied",
  "payment-details-delete-confirmation",
  "payment-details-delete-success",
  "piggy-bank-fill-level-purchase-error",
  "player-profile",
  "profile-connect",
  "profile-send-email-verification",
  "purchase-card-error",
  "purchase-country-code-mismatch-error",
  "purchase-error",
  "purchase-exceeds-default-unregistered-limit",
  "purchase-exceeds-limit",
  "purchase-invalid-payment-detail-error",
  "purchase-processing-browser",
  "quit-app",
  "recipe-bonus-already-claimed",
  "report-game-error",
  "report-game-error-other",
  "report-team-name",
  "resume-game-session",
  "screenshot-delete-error",
  "screenshot-pinwall-full",
  "screenshot-unavailable",
  "screenshot-upload-error",
  "screenshots-delete-error",
  "shop-hot-deal",
  "shop-vip-upgrade",
  "slot-battle-over",
  "social-share",
  "special-deal",
  "team-already-member",
  "team-create-not-enough-credits",
  "team-invitation-received",
  "team-invite",
  "team-invite-link-invalid",
  "team-kick-cooldown",
  "team-leave-no-co-admin",
  "team-level",
  "team-mission-kicked-information",
  "tour-goal-already-completed",
  "tour-goal-session-info",
  "tour-not-enough-tickets",
  "unexpected-error",
  "unlimited-maxbet-error",
  "unlock-highroller-bundle",
  "user-switch-success",
  "video-ads-show-error",
  "vip-share-confirm",
  "vip-share-fail",
  "vip-share-success",
  "voucher-error",
  "xp",
];

/** What comes by itself and can wait until nothing else is left: gifts first, offers last. */
export const LOW_PRIORITY_POPUP_TYPES: readonly PopupType[] = [
  "vip-level-up",
  "welcome-bonus",
  "synchronisation-bonus",
  "compensation-bonus",
  "survey-bonus",
  "reactivation-bonus",
  "consent-bonus",
  "bonus-recipe-story",
  "recipe-bonus",
  "avatar-drop",
  "vip-downgrade-confirm",
  "vip-downgrade-warning",
  "purchase-google-play",
  "purchase-continuable",
  "announcement-story",
  "announcement",
  "subscribe-notifications-all",
  "subscribe-notifications-push-and-local",
  "update-recommended",
];

/** Good only for the moment: they go as soon as anything else is to be shown. */
export const TRANSIENT_POPUP_TYPES: readonly PopupType[] = [
  "bonus-already-claimed",
  "game-unavailable",
  "bonus-claim-success",
  "closed-game-session-information",
  "profile-connect",
  "team-invitation-received",
  "game-leave-confirmation",
  "subscribe-notifications-push-and-local",
  "subscribe-notifications-all",
  "xp",
  "bonus-claim-success-vip",
  "purchase-exceeds-limit",
  "purchase-exceeds-default-unregistered-limit",
  "player-profile",
];

/** Offers whose button asks for money at once. */
export const DEAL_POPUP_TYPES: readonly PopupType[] = ["shop-vip-upgrade", "shop-hot-deal"];

/** The running game's troubles. They are over once the game is left. */
export const GAME_ERROR_POPUP_TYPES: readonly PopupType[] = [
  "waiting-for-server",
  "sorvak-disconnected",
  "game-general-error",
  "game-load-error",
  "error-game-connection",
  "game-inactivity-warning",
];

/** What is about a game that was offered or left: it means nothing once another one starts. */
export const GAME_CLOSING_POPUP_TYPES: readonly PopupType[] = [
  ...TRANSIENT_POPUP_TYPES,
  ...GAME_ERROR_POPUP_TYPES,
  "error-game-session-already-exists",
  "game-loading-error-submitted",
  "game-not-supported",
  "highlight-game",
  "highlight-game-highroller-levelup",
  "report-game-error",
  "report-game-error-other",
  "resume-game-session",
  "slot-battle-over",
  "unlimited-maxbet-error",
];

/** They greet the player on the page itself, never on top of a screen. */
export const POPUPS_HIDDEN_UNDER_OVERLAYS: readonly PopupType[] = [
  "announcement",
  "resume-game-session",
  "update-recommended",
  "special-deal",
  "announcement-story",
  "synchronisation-bonus",
];

/** As above, but the settings take the codes that these answer. */
export const POPUPS_HIDDEN_UNDER_OVERLAYS_EXCEPT_PREFERENCES: readonly PopupType[] = [
  "bonus-recipe-story",
  "recipe-bonus",
  "avatar-drop",
  "announcement-content",
];

/** From the choice of a way to register to the thanks for it. */
const REGISTRATION_OVERLAYS: readonly OverlayType[] = [
  "email-connect",
  "google-connect",
  "apple-connect",
  "email-connect-bonus",
  "google-connect-bonus",
  "apple-connect-bonus",
];

export const POPUPS_HIDDEN_UNDER: { readonly [Type in PopupType]?: readonly OverlayType[] } = {
  "compensation-bonus": REGISTRATION_OVERLAYS,
  "survey-bonus": REGISTRATION_OVERLAYS,
  "welcome-bonus": [
    "screenshot-view-consumer",
    "email-connect-bonus",
    "google-connect-bonus",
    "apple-connect-bonus",
  ],
  "highlight-game-highroller-levelup": [
    "highroller-levels-general-tutorial",
    "highroller-levels-established-tutorial",
    "level-up",
  ],
};
