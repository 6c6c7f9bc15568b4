/** The names of the pages and of all that can lie over them, and what each is opened with. */
import type { BonusRecord, BonusType } from "#bonuses/bonus-records.ts";
import type { InboundTask } from "#chrome/inbound/inbound-records.ts";
import type {
  AnnouncementType,
  BonusRecipeAnnouncementRecord,
  PartnerAppRecord,
} from "#core/data/promotion-records.ts";
import type {
  ActiveSpecialDeal,
  PurchaseRecord,
  VoucherState,
  VoucherTarget,
} from "#core/data/shop-records.ts";
import type { LoginData } from "#core/storage/local-store.ts";
import type { GameMode } from "#game/session/game-session-records.ts";
import type { HotDealShopType, Order, PurchaseOrigin, ShopType } from "#shop/purchase/purchase-records.ts";

/** What fills the screen. Exactly one page shows at any time. */
export type Page =
  | "BOOTUP"
  | "AGE_GATE"
  | "LOGIN"
  | "OVERLOAD_ERROR"
  | "SERVER_DOWN"
  | "MAINTENANCE"
  | "USER_BLOCKED"
  | "CLIENT_OFFLINE"
  | "UPDATE_REQUIRED"
  | "TERMS_AND_CONDITIONS"
  | "GAME"
  | "LOBBY";

/** The tabs of the screens that have some. Which one shows outlives the screen. */
export interface NavigationTabs {
  friends: "active" | "inactive" | "find";
  playerProfile: "profile" | "friends" | "avatars" | "screenshot_gallery";
  screenshotGallery: "device" | "pinwall";
  vipLounge: "status" | "benefits";
}

/** An open overlay or popup. Two entries are the same when their type and all their data are equal. */
export type UiEntry<Data, Type extends keyof Data = keyof Data> = {
  [Each in Type]: { type: Each; data: Data[Each] };
}[Type];

/** Asks for an entry; where a screen has no data, or none that it needs, it may be left out. */
export type UiRequest<Data, Type extends keyof Data = keyof Data> = {
  [Each in Type]: None extends Data[Each]
    ? { type: Each; data?: Data[Each] }
    : { type: Each; data: Data[Each] };
}[Type];

export type OverlayType = keyof OverlayData;
export type OverlayEntry = UiEntry<OverlayData>;
export type PopupType = keyof PopupData;
export type PopupEntry = UiEntry<PopupData>;

export type None = Record<string, never>;

/**
 * Closing a screen takes the data that it was opened with. A key whose value may be missing is therefore
 * written out as `undefined`, but for those that are marked optional: openers and closers leave them out.
 */
export interface OverlayData {
  "apple-connect": None;
  "apple-connect-bonus": { bonusId: number };
  "arcade-room": { arcadeRoomId: number };
  "big-win": { step: number; win: number };
  "daily-bonus": { bonusId: number };
  "delete-games": { initialDownloadedGameIdsOrder: readonly number[] };
  "edit-team": None;
  "email-connect": None;
  "email-connect-bonus": { bonusId: number };
  events: None;
  "facebook-connect": None;
  "facebook-connect-confirmation": None;
  "game-highroller-level-selection": { gameId: number; gameMode: GameMode };
  "game-intro": { gameId: number };
  "game-outro": { gameId: number };
  "game-search": None;
  "google-connect": None;
  "google-connect-bonus": { bonusId: number };
  "highroller-bundle": { highrollerBundleId: number };
  "highroller-bundles-available": None;
  "highroller-levels-established-tutorial": { shouldRenderCloseButton?: boolean };
  "highroller-levels-general-tutorial": { shouldRenderCloseButton?: boolean };
  "highroller-levels-intro": None;
  "highroller-levels-outro": None;
  "in-app-survey": { surveyId: number; voucherId: number };
  "league-ladder-overview": None;
  "legendary-level-reached": None;
  "level-up": { bonusId: number };
  "mystery-bonus": { bonusId: number };
  "new-shop-level": None;
  "newcomer-lottery-bonus": { win: number };
  "partner-apps": None;
  "piggy-bank": None;
  "piggy-bank-full": None;
  "player-profile": { userId: number };
  preferences: None;
  "prestige-gem-earned": None;
  "register-required-info": None;
  "screenshot-view-consumer": None;
  "screenshot-view-creator": { screenshotId: string; isPinwallMode: boolean };
  shop: None;
  "shop-game": { gameId: number };
  "slot-battle": None;
  "slot-tours-completed": None;
  "slot-tours-hub": None;
  "slot-tours-locked": None;
  "slot-tours-map": None;
  "slot-tours-tutorial": None;
  "slot-tours-unlocked": None;
  "spin-off": None;
  team: { teamId: number };
  "team-league-bonus": { bonusId: number };
  "team-leagues-elite-division": None;
  "team-level-up": None;
  "team-locked": None;
  "team-mission-bonus": { bonusId: number };
  "team-mission-completed": None;
  "team-missions-created": None;
  "team-missions-info-screen": None;
  "team-missions-invited": { teamId: number };
  "team-missions-joined": { teamId: number };
  "team-missions-no-member": None;
  "team-missions-tutorial": None;
  "team-missions-unlocked": None;
  "team-overview-tabs": None;
  "terms-and-conditions": None;
  "timed-bonus": None;
  "user-switch-loader": { loadingText?: string };
  video: { youtubeId: string };
  "vip-lounge": None;
}

/** What lies under a popup's text. It plays no part in whether two entries are the same. */
interface Footer {
  footerType?: PopupFooterType;
}

export type PopupFooterType =
  | "AVATAR_DROP_AVAILABLE"
  | "RATE_REMINDER"
  | "LOGIN_REMINDER"
  | "CONNECT_PROFILE"
  | "TEAM_MISSIONS_CONNECT_PROFILE"
  | "SEND_EMAIL_VERIFICATION"
  | "TEAM_MISSIONS_MIN_LEVEL"
  | "TEAM_LEAGUE";

interface ClaimedBonus {
  bonusId: number;
  bonusType: BonusType;
  /** Absent when the app doesn't know the bonus. */
  bonus: BonusRecord | undefined;
}

export interface Price {
  amount: number;
  currency: string;
}

interface ExceededLimit {
  leftToSpend: number;
  limitCurrency: string;
  purchaseInformation: Price;
}

type ProfileConnectType =
  "REGISTER" | "REGISTER_SHOP" | "REGISTER_LEVEL_UP" | "REGISTER_TEAM_MISSIONS" | "APPLE_PROFILE_INVALID";

export interface PopupData {
  "advertising-id-activation": None;
  "already-playing-slot-tour": None;
  announcement: { announcementId: number };
  "announcement-content": BonusRecipeAnnouncementRecord;
  "announcement-story": { announcementId: number; announcementType: AnnouncementType };
  "app-resume-loading": None;
  "arcade-room-bonus": { bonusId: number };
  "arcade-room-info": None;
  "arcade-room-submission-error": None;
  "arcade-submit-score": { arcadeRoomId: number };
  "avatar-add-error": None;
  "avatar-drop": None;
  "avatar-info": { userAvatarId: number };
  "bonus-already-claimed": ClaimedBonus;
  "bonus-claim-error": { bonusId: number };
  "bonus-claim-success": Footer & {
    bonusId: number;
    rateMeOrigin: "COMPENSATION_BONUS" | "RECIPE_BONUS" | undefined;
  };
  "bonus-claim-success-vip": { bonusId: number };
  "bonus-recipe-story": { bonusId: number };
  "branch-adblock-error": None;
  "campaign-not-found": { key?: string };
  "campaign-not-targeted": None;
  "closed-game-session-information": None;
  "compensation-bonus": Footer & { bonusId: number };
  "confirm-special-slot-tour-start": { tourId: number };
  "confirm-standard-slot-tour-start": { ticketCost: number };
  "consent-bonus": { bonusId: number };
  "consent-marketing": { origin: string | undefined };
  "consent-marketing-revoke": None;
  "consent-text": { consentTextUrl: string };
  "deal-not-available": None;
  "end-slot-tour-confirmation": None;
  "error-game-connection": None;
  "error-game-session-already-exists": { gameId: number };
  "error-maintenance": None;
  "error-multiple-sessions": None;
  "error-no-email-client": { email: string };
  "error-unauthorized": None;
  "error-unexpected-restart": None;
  "game-general-error": None;
  "game-inactivity-warning": None;
  "game-leave-confirmation": { gameTitle: string };
  "game-load-error": None;
  "game-loading-error-submitted": None;
  "game-not-supported": { gameId: number };
  "game-unavailable": None;
  "google-play-version-purchase-error": None;
  "highlight-game": None;
  "highlight-game-highroller-levelup": None;
  "highroller-bundle-info": None;
  "inbox-not-available": None;
  "invite-link-cannot-accept-own-request": None;
  "invite-link-current-user-reached-friend-limit": None;
  "invite-link-invalid": None;
  "invite-link-sender-reached-friend-limit": None;
  "known-handled-error": { errorMessage: string | undefined; shopType: ShopType };
  "language-selection": None;
  loading: None;
  "no-slot-battle-running": None;
  "no-spin-off-running": None;
  "notification-permission-denied": None;
  "offer-over": None;
  offline: None;
  "payment-details-delete-confirmation": None;
  "payment-details-delete-success": None;
  "piggy-bank-fill-level-purchase-error": { requiredMinimumFillPercentage: number };
  "player-profile": { userId: number };
  "profile-connect": {
    type: ProfileConnectType;
    /** To what the player has to register for. */
    wayBack?: InboundTask;
  };
  "profile-send-email-verification": None;
  "purchase-card-error": None;
  "purchase-continuable": {
    purchaseReference: string | undefined;
    hasFailed: boolean;
    errorMessage: string | undefined;
    typeOrOrigin: ShopType | PurchaseOrigin | undefined;
  };
  "purchase-country-code-mismatch-error": None;
  "purchase-error": None;
  "purchase-exceeds-default-unregistered-limit": ExceededLimit;
  "purchase-exceeds-limit": ExceededLimit;
  "purchase-google-play": { purchaseReference: string };
  "purchase-invalid-payment-detail-error": None;
  "purchase-payment-details": Order;
  "purchase-payment-method": None;
  "purchase-processing-browser": { type: "cancelled" | "pending" };
  "purchase-success": Footer & { purchase: PurchaseRecord };
  "purchase-unclear": None;
  "purchase-verifying": None;
  "push-login": { loginData: readonly LoginData[]; inboundTarget: string };
  "quit-app": None;
  "reactivation-bonus": { bonusId: number; friendId: number | undefined };
  "recipe-bonus": Footer & { bonusId: number };
  "recipe-bonus-already-claimed": ClaimedBonus;
  "report-game-error": { gameId: number; gameVersionId: number | undefined };
  "report-game-error-other": { email: string };
  "report-game-error-submitted": None;
  "report-team-name": { teamId: number };
  "resume-game-session": { gameId: number };
  "screenshot-delete-error": None;
  "screenshot-pinwall-full": None;
  "screenshot-unavailable": { gameId: number };
  "screenshot-upload-error": { screenshotId: string };
  "screenshots-delete-error": None;
  /** The plain hot deal has no type. */
  "shop-hot-deal": { shopType?: Exclude<HotDealShopType, "HOT_DEAL"> };
  "shop-vip-upgrade": { shopType: "VIP_UPGRADE" };
  "slot-battle-over": None;
  "social-share": None;
  "sorvak-disconnected": None;
  "special-deal": { specialDeal: ActiveSpecialDeal };
  "subscribe-notifications-all": None;
  "subscribe-notifications-push-and-local": None;
  "survey-bonus": Footer & { bonusId: number };
  "synchronisation-bonus": { bonusId: number };
  "team-already-member": None;
  "team-create-not-enough-credits": None;
  "team-invitation-received": Footer & { showLogin: boolean };
  "team-invite": None;
  "team-invite-link-invalid": None;
  "team-kick-cooldown": { secondsRemaining: number };
  "team-leave-no-co-admin": None;
  "team-level": None;
  "team-mission-kicked-information": { teamName: string | undefined };
  "terms-and-conditions": None;
  "tour-goal-already-completed": { gameTitle: string };
  "tour-goal-session-info": None;
  "tour-not-enough-tickets": None;
  "unexpected-error": None;
  "unlimited-maxbet-error": { currentBet: number };
  "unlock-highroller-bundle": { highrollerBundleId: number };
  "update-recommended": None;
  "user-switch-success": { reactivated?: boolean };
  "video-ads-show-error": None;
  "vip-downgrade-confirm": None;
  "vip-downgrade-warning": None;
  "vip-level-up": None;
  "vip-share-confirm": { partnerApp: PartnerAppRecord };
  "vip-share-fail": None;
  "vip-share-success": { targetApp: PartnerAppRecord; shouldOpenPartnerAppsOverlay: boolean };
  "voucher-error": { userVoucherId: number; voucherTarget: VoucherTarget; voucherState: VoucherState };
  "waiting-for-server": None;
  "welcome-bonus": None;
  xp: None;
}
