/** What is for sale, what was bought, and the vouchers and availabilities that open an offer. */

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

/** One offer is open to the player from one moment to another. */
export interface AvailabilityRecord {
  id: number;
  startingAt?: string | null;
  endingAt: string;
  targetId: number;
  targetType: string;
  targetUpdatedAt?: string;
}

export interface VideoAdRecord {
  id: number;
  trackingId: string;
  placementId: string;
}
