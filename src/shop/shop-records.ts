/** What is for sale, what was bought, and the vouchers and availabilities that open an offer. */
import { type ApiImageVersions, chooseImageVersion } from "#core/api/api-images.ts";
import type { DisplayFactor } from "#core/system/system-records.ts";
import { readServerTime } from "#core/time/server-dates.ts";
import { MAX_DATE_STRING } from "#core/time/time-constants.ts";
import { type Complete, pluck } from "#core/utils/app-utils.ts";

export interface ShopPromotionRecord {
  shopBackgroundImageUrl?: string | null;
  boxBackgroundImageUrl?: string | null;
  logoBackgroundImageUrl?: string | null;
  shopBackgroundLogoImageUrl?: string | null;
  endingAt?: string | null;
  id: number;
  key: string;
  shopBackgroundColor?: string | null;
  type: string;
  trackingAttributes?: Record<string, unknown> | null;
}

export interface CoinpackRecord {
  id: number;
  /** The product's id in the store. */
  identifier: string;
  credits: number;
  /** Shown and granted in place of `credits`. */
  dealCredits?: number | null;
  /** Per cent. */
  dealDiscount?: number | null;
  dealTickets?: number | null;
  vipPoints: number;
  amount: number;
  currency: string;
}

export interface HotDealRecord {
  coinpack: CoinpackRecord;
  /** The promotion as the server sent it; its id goes with the purchase. */
  promotion?: { id: number } | null;
}

/** A deal for coins has `credits`, a deal for tickets has none. */
export interface SpecialDealRecord extends Omit<CoinpackRecord, "credits"> {
  credits?: number;
  imageUrl?: string | null;
}

/** A deal as the player's voucher opens it. */
export interface ActiveSpecialDeal extends SpecialDealRecord {
  /** Milliseconds. */
  expiresAt: number;
  voucherId: number;
  wasVoucherSeen: boolean;
}

/** A game at a lower price than its own, for as long as its availability lasts. */
export interface GameDiscountRecord {
  id: number;
  gameId: number;
  /** The discount's own product in the store. */
  identifier: string;
  amount?: number;
  currency?: string;
  /** Fewer than with the game's own price. */
  vipPoints?: number;
}

/** Full when the saved credits equal the most that it holds. */
export interface PiggyBankRecord {
  id: number;
  amount: number;
  currency: string;
  identifier: string;
  vipPoints: number;
  savedCredits: number;
  maxCredits: number;
  enabled: boolean;
  trackingAttributes?: Record<string, unknown> | null;
  requiredMinimumFillPercentage?: number | null;
  purchaseReferenceInInitiatedState?: string | null;
}

/** All that the server says of a purchase, with the voucher's id in place of the voucher. */
export interface PurchaseRecord {
  /** The purchase's key everywhere. */
  reference: string;
  identifier: string;
  gameId?: number | null;
  purchasableType: string;
  userId: number;
  amount: number;
  currency: string;
  createdAt: string;
  credits?: number | null;
  tickets?: number | null;
  vipPoints?: number | null;
  /** 1 for the player's first completed purchase. */
  completedRank?: number | null;
  adyenAmount?: unknown;
  adyenPaymentMethods?: unknown;
  userVoucherId?: number;
}

export interface PurchaseLimitRecord {
  amount: number;
  currency: string;
  /** "support", "default_unregistered", or the type of a limit that the player set. */
  type: string;
}

export interface PaymentDetailsRecord {
  countryCallingCode?: string | null;
  countryCode?: string | null;
  phoneNumber?: string | null;
}

export const VoucherState = {
  /** The player has it and has not seen it yet. */
  ASSIGNED: "ASSIGNED",
  SEEN: "SEEN",
  REDEEMED: "REDEEMED",
  USED: "USED",
  EXPIRED: "EXPIRED",
  LIMIT_REACHED: "LIMIT_REACHED",
  NOT_TARGETED: "NOT_TARGETED",
} as const;
export type VoucherState = (typeof VoucherState)[keyof typeof VoucherState];

/** The offers that this version of the app can open; a newer server may name others. */
export const VoucherTarget = {
  SPECIAL_DEAL_COINPACK: "SpecialDealCoinpack",
  SPECIAL_DEAL_TICKET: "SpecialDealTicket",
  MYSTERY: "Mystery",
  SLOT_TOUR: "SlotTour",
  IN_APP_SURVEY: "InAppSurvey",
  BONUS_RECIPE: "BonusRecipe",
} as const;
export type VoucherTarget = (typeof VoucherTarget)[keyof typeof VoucherTarget];

export interface UserVoucherRecord {
  id: number;
  state: VoucherState;
  /** The voucher that this player's own one was made from. */
  voucherId: number;
  /** Milliseconds. */
  expiresAt: number;
  /** `type` is a `VoucherTarget` unless the server is newer than the app. */
  target: { id: number; type: string };
  maxUsageCount?: number | null;
  usageCount?: number | null;
}

export const AvailabilityTarget = {
  GAME_DISCOUNT: "GameDiscount",
  GAME_FEATURE: "GameFeature",
  BONUS_PROMOTION: "BonusPromotion",
  SHOP_PROMOTION: "ShopPromotion",
  /** Each player may take it. */
  VOUCHER: "Voucher",
} as const;

/** One offer is open to the player from one moment to another. */
export interface AvailabilityRecord {
  id: number;
  startingAt?: string | null;
  endingAt: string;
  targetId: number;
  /** An `AvailabilityTarget`, or what a newer server names. */
  targetType: string;
  targetUpdatedAt?: string | null;
}

type PromotionPicture = "shopBackground" | "boxBackground" | "logoBackground" | "shopBackgroundLogo";

export interface ApiShopPromotion {
  shopPromotion: Omit<ShopPromotionRecord, "endingAt" | `${PromotionPicture}ImageUrl`> & {
    [Key in `${PromotionPicture}ImageUrlVersions`]?: ApiImageVersions | null;
  };
  availability?: { endingAt?: string | null } | null;
}

/** A promotion ends with its availability. */
export const mapApiShopPromotion = (
  { shopPromotion, availability }: ApiShopPromotion,
  factor?: DisplayFactor,
): Complete<ShopPromotionRecord> => ({
  ...pluck(shopPromotion, ["id", "key", "shopBackgroundColor", "type", "trackingAttributes"]),
  endingAt: availability?.endingAt,
  shopBackgroundImageUrl: chooseImageVersion(shopPromotion.shopBackgroundImageUrlVersions, factor),
  boxBackgroundImageUrl: chooseImageVersion(shopPromotion.boxBackgroundImageUrlVersions, factor),
  logoBackgroundImageUrl: chooseImageVersion(shopPromotion.logoBackgroundImageUrlVersions, factor),
  shopBackgroundLogoImageUrl: chooseImageVersion(shopPromotion.shopBackgroundLogoImageUrlVersions, factor),
});

export interface ApiHotDeal {
  coinpack: CoinpackRecord;
  shopPromotion?: HotDealRecord["promotion"];
}

export const mapApiHotDeal = (hotDeal: ApiHotDeal): Complete<HotDealRecord> => ({
  coinpack: hotDeal.coinpack,
  promotion: hotDeal.shopPromotion,
});

export interface ApiSpecialDeal {
  specialDeal: Omit<SpecialDealRecord, "imageUrl"> & { backgroundImageUrlVersions?: ApiImageVersions | null };
}

export const mapApiSpecialDeal = (
  { specialDeal: { backgroundImageUrlVersions, ...deal } }: ApiSpecialDeal,
  factor?: DisplayFactor,
): SpecialDealRecord => ({ ...deal, imageUrl: chooseImageVersion(backgroundImageUrlVersions, factor) });

export const mapApiPiggyBank = (piggyBank: PiggyBankRecord): Complete<PiggyBankRecord> =>
  pluck(piggyBank, [
    "id",
    "amount",
    "currency",
    "identifier",
    "vipPoints",
    "savedCredits",
    "maxCredits",
    "enabled",
    "trackingAttributes",
    "requiredMinimumFillPercentage",
    "purchaseReferenceInInitiatedState",
  ]);

export interface ApiPurchase extends Omit<PurchaseRecord, "userVoucherId"> {
  userVoucher?: ApiUserVoucher | null;
}

export const mapApiPurchase = ({ userVoucher, ...purchase }: ApiPurchase): PurchaseRecord => ({
  ...purchase,
  userVoucherId: userVoucher?.id,
});

export interface ApiPurchaseLimit extends Omit<PurchaseLimitRecord, "amount"> {
  /** Decimals come as a text. */
  amount: number | string;
}

export const mapApiPurchaseLimit = (limit: ApiPurchaseLimit): Complete<PurchaseLimitRecord> => ({
  ...pluck(limit, ["currency", "type"]),
  amount: Number(limit.amount),
});

export const mapApiPaymentDetails = (details: PaymentDetailsRecord): Complete<PaymentDetailsRecord> =>
  pluck(details, ["countryCallingCode", "countryCode", "phoneNumber"]);

export interface ApiUserVoucher extends Omit<UserVoucherRecord, "expiresAt"> {
  expiresAt: string;
}

export const mapApiUserVoucher = (voucher: ApiUserVoucher): Complete<UserVoucherRecord> => ({
  ...pluck(voucher, ["id", "state", "voucherId", "maxUsageCount", "usageCount"]),
  expiresAt: readServerTime(voucher.expiresAt),
  target: pluck(voucher.target, ["id", "type"]),
});

export interface ApiAvailability extends Omit<AvailabilityRecord, "endingAt"> {
  endingAt?: string | null;
}

export const mapApiAvailability = (availability: ApiAvailability): Complete<AvailabilityRecord> => ({
  ...pluck(availability, ["id", "startingAt", "targetId", "targetType", "targetUpdatedAt"]),
  endingAt: availability.endingAt ?? MAX_DATE_STRING,
});
