/** The pages and all that can lie over them, and what each is opened with. */
import type { BonusRecord, BonusType } from "#bonuses/bonus-records.ts";
import type {
  AnnouncementType,
  BonusRecipeAnnouncementRecord,
  PartnerAppRecord,
} from "#bonuses/promotion-records.ts";
import type { InboundTask } from "#chrome/inbound/inbound-records.ts";
import type { TooltipType } from "#chrome/tooltips/tooltip-records.ts";
import type { LoginData } from "#core/storage/local-store.ts";
import type { GameMode } from "#game/session/game-session-records.ts";
import type { HotDealShopType, Order, PurchaseOrigin, ShopType } from "#shop/purchase/purchase-records.ts";
import type { ActiveSpecialDeal, PurchaseRecord, VoucherState, VoucherTarget } from "#shop/shop-records.ts";
import type { OVERLAY_PLACES } from "./overlay-places.ts";
import type { POPUP_PLACES } from "./popup-places.ts";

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

export type OverlayType = keyof typeof OVERLAY_PLACES;
export type OverlayEntry = UiEntry<OverlayData>;
export type PopupType = keyof typeof POPUP_PLACES;
export type PopupEntry = UiEntry<PopupData>;

/** What the player looks at. */
export interface OnShow {
  overlay?: OverlayEntry;
  popup?: PopupEntry;
  tooltip?: TooltipType;
}

/** What each is opened with. Most take nothing, and have no line in the tables below. */
export type OverlayData = DataOf<OverlayType, GivenToOverlays>;
export type PopupData = DataOf<PopupType, GivenToPopups>;
export type None = Record<string, never>;

type DataOf<Type extends string, Given extends OnlyFor<Type, Given>> = {
  [Each in Type]: Each extends keyof Given ? Given[Each] : None;
};
type OnlyFor<Type, Given> = { [Each in keyof Given]: Each extends Type ? object : never };

/**
 * Closing a screen takes the data that it was opened with. A key whose value may be missing is therefore
 * written out as `undefined`, but for those that are marked optional: openers and closers leave them out.
 */
interface GivenToOverlays {
  "apple-connect-bonus": { bonusId: number };
  "arcade-room": { arcadeRoomId: number };
  "big-win": { step: number; win: number };
  "daily-bonus": { bonusId: number };
  "delete-games": { initialDownloadedGameIdsOrder: readonly number[] };
  "email-connect-bonus": { bonusId: number };
  "game-highroller-level-selection": { gameId: number; gameMode: GameMode };
  "game-intro": { gameId: number };
  "game-outro": { gameId: number };
  "google-connect-bonus": { bonusId: number };
  "highroller-bundle": { highrollerBundleId: number };
  "highroller-levels-established-tutorial": { shouldRenderCloseButton?: boolean };
  "highroller-levels-general-tutorial": { shouldRenderCloseButton?: boolean };
  "in-app-survey": { surveyId: number; voucherId: number };
  "level-up": { bonusId: number };
  "mystery-bonus": { bonusId: number };
  "newcomer-lottery-bonus": { win: number };
  "player-profile": { userId: number };
  "screenshot-view-creator": { screenshotId: string; isPinwallMode: boolean };
  "shop-game": { gameId: number };
  team: { teamId: number };
  "team-league-bonus": { bonusId: number };
  "team-mission-bonus": { bonusId: number };
  "team-missions-invited": { teamId: number };
  "team-missions-joined": { teamId: number };
  "user-switch-loader": { loadingText?: string };
  video: { youtubeId: string };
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
  | "LOGIN"
  | "REGISTER"
  | "REGISTER_SHOP"
  | "REGISTER_LEVEL_UP"
  | "REGISTER_TEAM_MISSIONS"
  | "APPLE_PROFILE_INVALID";

interface GivenToPopups {
  announcement: { announcementId: number };
  "announcement-content": BonusRecipeAnnouncementRecord;
  "announcement-story": { announcementId: number; announcementType: AnnouncementType };
  "arcade-room-bonus": { bonusId: number };
  "arcade-submit-score": { arcadeRoomId: number };
  "avatar-info": { userAvatarId: number };
  "bonus-already-claimed": ClaimedBonus;
  "bonus-claim-error": { bonusId: number };
  "bonus-claim-success": Footer & {
    bonusId: number;
    rateMeOrigin: "COMPENSATION_BONUS" | "RECIPE_BONUS" | undefined;
  };
  "bonus-claim-success-vip": { bonusId: number };
  "bonus-recipe-story": { bonusId: number };
  "campaign-not-found": { key?: string };
  "compensation-bonus": Footer & { bonusId: number };
  "confirm-special-slot-tour-start": { tourId: number };
  "confirm-standard-slot-tour-start": { ticketCost: number };
  "consent-bonus": { bonusId: number };
  "consent-marketing": { origin: string | undefined };
  "consent-text": { consentTextUrl: string };
  "error-game-session-already-exists": { gameId: number };
  "error-no-email-client": { email: string };
  "game-leave-confirmation": { gameTitle: string };
  "game-not-supported": { gameId: number };
  "known-handled-error": { errorMessage: string | undefined; shopType: ShopType };
  "piggy-bank-fill-level-purchase-error": { requiredMinimumFillPercentage: number };
  "player-profile": { userId: number };
  "profile-connect": {
    type: ProfileConnectType;
    /** To what the player has to register for. */
    wayBack?: InboundTask;
  };
  "purchase-continuable": {
    purchaseReference: string | undefined;
    hasFailed: boolean;
    errorMessage: string | undefined;
    typeOrOrigin: ShopType | PurchaseOrigin | undefined;
  };
  "purchase-exceeds-default-unregistered-limit": ExceededLimit;
  "purchase-exceeds-limit": ExceededLimit;
  "purchase-google-play": { purchaseReference: string };
  "purchase-payment-details": Order;
  "purchase-processing-browser": { type: "cancelled" | "pending" };
  "purchase-success": Footer & { purchase: PurchaseRecord };
  "push-login": { loginData: readonly LoginData[]; inboundTarget: string };
  "reactivation-bonus": { bonusId: number; friendId: number | undefined };
  "recipe-bonus": Footer & { bonusId: number };
  "recipe-bonus-already-claimed": ClaimedBonus;
  "report-game-error": { gameId: number; gameVersionId: number | undefined };
  "report-game-error-other": { email: string };
  "report-team-name": { teamId: number };
  "resume-game-session": { gameId: number };
  "screenshot-unavailable": { gameId: number };
  "screenshot-upload-error": { screenshotId: string };
  /** The plain hot deal has no type. */
  "shop-hot-deal": { shopType?: Exclude<HotDealShopType, "HOT_DEAL"> };
  "shop-vip-upgrade": { shopType: "VIP_UPGRADE" };
  "special-deal": { specialDeal: ActiveSpecialDeal };
  "survey-bonus": Footer & { bonusId: number };
  "synchronisation-bonus": { bonusId: number };
  "team-invitation-received": Footer & { showLogin: boolean };
  "team-kick-cooldown": { secondsRemaining: number };
  "team-mission-kicked-information": { teamName: string | undefined };
  "tour-goal-already-completed": { gameTitle: string };
  "unlimited-maxbet-error": { currentBet: number };
  "unlock-highroller-bundle": { highrollerBundleId: number };
  "user-switch-success": { reactivated?: boolean };
  "vip-share-confirm": { partnerApp: PartnerAppRecord };
  "vip-share-success": { targetApp: PartnerAppRecord; shouldOpenPartnerAppsOverlay: boolean };
  "voucher-error": { userVoucherId: number; voucherTarget: VoucherTarget; voucherState: VoucherState };
}
