/**
 * All popups, and when each shows, in one line. Whoever adds a popup says how it ranks and how it comes over a running
 * game, and then whatever else is true of it. What it is opened with stands in `ui-records.ts`.
 */
import type { OverlayType, Page } from "./ui-records.ts";

/** Of normal ones the newest comes first, of the others the one that stands higher here. */
type Rank = "top" | "high" | "normal" | "low";

type Coming =
  // It answers a tap, or can't wait.
  | "at once"
  // It tells what has become of the game, even in mid-spin, but not over what the player has opened there.
  | "by itself"
  // It comes by itself, but neither over turning reels nor over what the player is in the middle of.
  | "after the spin";

type Trait =
  // It is good only for the moment, and goes as soon as anything else is to be shown.
  | "transient"
  // The running game is in trouble. That is over once the game is left.
  | "game error"
  // It is about a game that was offered or left, and means nothing once another one starts.
  | "about a game"
  // Its button asks for money at once.
  | "deal"
  // It greets the player on the page itself.
  | "not over overlays"
  // As above, but the settings take the codes that it answers.
  | "only over preferences"
  | `not over ${OverlayType}`
  // It comes by itself, but answers what the player has done there.
  | `over ${OverlayType}`
  // The lobby and the game take all others, the pages before them only what names them.
  | "not in LOBBY"
  | "not in GAME"
  | `on ${Exclude<Page, "LOBBY" | "GAME">}`
  // All others slide, and are heard.
  | "fades"
  | "error sound";

type Place = readonly [Rank, Coming, ...Trait[]];
export type PopupWord = Rank | Coming | Trait;

/** The thanks for a registration. */
const NOT_OVER_THANKS = [
  "not over email-connect-bonus",
  "not over google-connect-bonus",
  "not over apple-connect-bonus",
] as const;

/** From the choice of a way to register to the thanks for it. */
const NOT_OVER_REGISTRATION = [
  "not over email-connect",
  "not over google-connect",
  "not over apple-connect",
  ...NOT_OVER_THANKS,
] as const;

export const POPUP_PLACES = {
  // Nothing goes on before these are settled.
  offline: ["top", "at once"],
  "error-multiple-sessions": ["top", "at once", "error sound"],
  "error-unauthorized": ["top", "at once", "on AGE_GATE", "on TERMS_AND_CONDITIONS", "error sound"],
  "error-maintenance": ["top", "at once", "error sound"],
  "error-unexpected-restart": ["top", "at once", "on LOGIN", "error sound"],
  "app-resume-loading": ["top", "at once", "fades"],

  // What the player is in the middle of: a consent, a way into an account, a purchase, a game that has lost its server.
  "consent-text": ["high", "at once", "on LOGIN", "on TERMS_AND_CONDITIONS"],
  "terms-and-conditions": ["high", "at once"],
  "push-login": ["high", "at once"],
  "user-switch-success": ["high", "at once"],
  "purchase-payment-details": ["high", "at once"],
  "purchase-payment-method": ["high", "at once"],
  "purchase-verifying": ["high", "at once"],
  "purchase-success": ["high", "at once"],
  "error-game-connection": ["high", "by itself", "game error", "error sound"],
  "game-load-error": ["high", "by itself", "game error", "error sound"],
  "game-general-error": ["high", "by itself", "game error", "error sound"],
  "game-inactivity-warning": ["high", "by itself", "game error"],
  "sorvak-disconnected": ["high", "by itself", "game error"],
  "waiting-for-server": ["high", "by itself", "game error"],

  // What answers the player's last tap.
  "advertising-id-activation": ["normal", "at once"],
  "already-playing-slot-tour": ["normal", "at once"],
  "announcement-content": ["normal", "at once", "only over preferences"],
  "arcade-room-info": ["normal", "at once"],
  "arcade-room-submission-error": ["normal", "at once"],
  "arcade-submit-score": ["normal", "at once"],
  "avatar-add-error": ["normal", "at once"],
  "avatar-info": ["normal", "at once"],
  "bonus-already-claimed": ["normal", "at once", "transient", "error sound"],
  "bonus-claim-error": ["normal", "at once"],
  "bonus-claim-success": ["normal", "at once", "transient"],
  "bonus-claim-success-vip": ["normal", "at once", "transient"],
  "branch-adblock-error": ["normal", "at once", "on LOGIN"],
  "campaign-not-found": ["normal", "at once"],
  "campaign-not-targeted": ["normal", "at once"],
  "closed-game-session-information": ["normal", "at once", "transient"],
  "confirm-special-slot-tour-start": ["normal", "at once"],
  "confirm-standard-slot-tour-start": ["normal", "at once"],
  "consent-marketing": ["normal", "at once"],
  "consent-marketing-revoke": ["normal", "at once"],
  "deal-not-available": ["normal", "at once"],
  "end-slot-tour-confirmation": ["normal", "at once"],
  "error-game-session-already-exists": ["normal", "at once", "about a game"],
  "error-no-email-client": ["normal", "at once", "on USER_BLOCKED"],
  "game-leave-confirmation": ["normal", "at once", "transient"],
  "game-loading-error-submitted": ["normal", "at once", "about a game"],
  "game-not-supported": ["normal", "at once", "about a game"],
  "game-unavailable": ["normal", "at once", "transient"],
  "google-play-version-purchase-error": ["normal", "at once"],
  "highlight-game": ["normal", "at once", "about a game", "fades"],
  "highlight-game-highroller-levelup": ["normal", "after the spin", "about a game", "not in LOBBY", "fades"],
  "highroller-bundle-info": ["normal", "at once"],
  "inbox-not-available": ["normal", "at once"],
  "invite-link-cannot-accept-own-request": ["normal", "at once"],
  "invite-link-current-user-reached-friend-limit": ["normal", "at once"],
  "invite-link-invalid": ["normal", "at once"],
  "invite-link-sender-reached-friend-limit": ["normal", "at once"],
  "known-handled-error": ["normal", "at once"],
  "language-selection": ["normal", "at once"],
  loading: ["normal", "at once"],
  "no-slot-battle-running": ["normal", "at once"],
  "no-spin-off-running": ["normal", "at once"],
  "notification-permission-denied": ["normal", "at once", "on USER_BLOCKED", "error sound"],
  "offer-over": ["normal", "at once"],
  "payment-details-delete-confirmation": ["normal", "at once"],
  "payment-details-delete-success": ["normal", "at once"],
  "piggy-bank-fill-level-purchase-error": ["normal", "at once"],
  "player-profile": ["normal", "at once", "transient"],
  "profile-connect": ["normal", "at once", "transient", "on BOOTUP", "on LOGIN"],
  "profile-send-email-verification": ["normal", "at once", "on BOOTUP", "on LOGIN"],
  "purchase-card-error": ["normal", "at once"],
  "purchase-country-code-mismatch-error": ["normal", "at once"],
  "purchase-error": ["normal", "at once", "error sound"],
  "purchase-exceeds-default-unregistered-limit": ["normal", "at once", "transient"],
  "purchase-exceeds-limit": ["normal", "at once", "transient"],
  "purchase-invalid-payment-detail-error": ["normal", "at once"],
  "purchase-processing-browser": ["normal", "at once"],
  "purchase-unclear": ["normal", "at once"],
  "quit-app": ["normal", "at once"],
  "recipe-bonus-already-claimed": ["normal", "at once"],
  "report-game-error": ["normal", "at once", "about a game"],
  "report-game-error-other": ["normal", "at once", "about a game"],
  "report-game-error-submitted": ["normal", "at once", "about a game"],
  "report-team-name": ["normal", "at once"],
  "resume-game-session": ["normal", "at once", "about a game", "not over overlays", "not in GAME"],
  "screenshot-delete-error": ["normal", "at once"],
  "screenshot-pinwall-full": ["normal", "at once"],
  "screenshot-unavailable": ["normal", "at once"],
  "screenshot-upload-error": ["normal", "at once"],
  "screenshots-delete-error": ["normal", "at once"],
  "shop-hot-deal": ["normal", "at once", "deal"],
  "shop-vip-upgrade": ["normal", "at once", "deal"],
  "slot-battle-over": ["normal", "by itself", "about a game", "not in LOBBY"],
  "social-share": ["normal", "at once"],
  "special-deal": ["normal", "at once", "not over overlays"],
  "team-already-member": ["normal", "at once"],
  "team-create-not-enough-credits": ["normal", "at once"],
  "team-invitation-received": ["normal", "at once", "transient", ...NOT_OVER_REGISTRATION],
  "team-invite": ["normal", "at once"],
  "team-invite-link-invalid": ["normal", "at once"],
  "team-kick-cooldown": ["normal", "at once"],
  "team-leave-no-co-admin": ["normal", "at once"],
  "team-level": ["normal", "at once"],
  "tour-goal-already-completed": ["normal", "at once"],
  "tour-goal-session-info": ["normal", "at once"],
  "tour-not-enough-tickets": ["normal", "at once"],
  "unexpected-error": ["normal", "at once", "on LOGIN", "on TERMS_AND_CONDITIONS"],
  "unlimited-maxbet-error": ["normal", "by itself", "about a game"],
  "unlock-highroller-bundle": ["normal", "at once"],
  "video-ads-show-error": ["normal", "at once"],
  "vip-share-confirm": ["normal", "at once"],
  "vip-share-fail": ["normal", "at once"],
  "vip-share-success": ["normal", "at once"],
  "voucher-error": ["normal", "at once"],
  xp: ["normal", "at once", "transient"],

  // What comes by itself and can wait until nothing else is left: gifts first, offers last.
  "team-mission-kicked-information": ["low", "after the spin"],
  "vip-level-up": ["low", "at once", ...NOT_OVER_REGISTRATION],
  "welcome-bonus": ["low", "after the spin", "not over screenshot-view-consumer", ...NOT_OVER_THANKS],
  "synchronisation-bonus": ["low", "after the spin", "not over overlays"],
  "compensation-bonus": ["low", "after the spin", ...NOT_OVER_THANKS],
  "survey-bonus": ["low", "after the spin", "over in-app-survey", ...NOT_OVER_THANKS],
  "arcade-room-bonus": ["low", "after the spin"],
  "reactivation-bonus": ["low", "after the spin"],
  "consent-bonus": ["low", "after the spin"],
  "bonus-recipe-story": ["low", "after the spin", "only over preferences"],
  "recipe-bonus": ["low", "after the spin", "only over preferences"],
  "avatar-drop": ["low", "at once", "only over preferences"],
  "vip-downgrade-confirm": ["low", "after the spin"],
  "vip-downgrade-warning": ["low", "after the spin"],
  "purchase-google-play": ["low", "at once"],
  "purchase-continuable": ["low", "at once"],
  "announcement-story": ["low", "after the spin", "not over overlays", "fades"],
  announcement: ["low", "after the spin", "not over overlays", "not in GAME"],
  "subscribe-notifications-all": ["low", "at once", "transient"],
  "subscribe-notifications-push-and-local": ["low", "at once", "transient"],
  "update-recommended": ["low", "after the spin", "not over overlays"],
} satisfies Record<string, Place>;
