/** What happens to a purchase between the tap on a price and the credits on the player's account. */
import { isNumber, isOneOf } from "#core/utils/shapes.ts";
import type { PurchaseRecord } from "../shop-records.ts";

/** The hot deals share one status and one kind of popup. */
export const HOT_DEAL_SHOP_TYPES = [
  "HOT_DEAL",
  /** Offered when the player runs out of credits. */
  "INSTANT_DEAL",
  /** Offered when the player has too few tickets for an arcade room, or for a high-roller bundle. */
  "ARCADE_ROOM_TICKET_DEAL",
  "HIGHROLLER_BUNDLE_TICKET_DEAL",
  /** Offered by the timed bonus to players without a VIP status: more friends in it, or less waiting. */
  "TIMED_BONUS_DEAL_FRIENDS",
  "TIMED_BONUS_DEAL_TIME",
] as const;

export type HotDealShopType = (typeof HOT_DEAL_SHOP_TYPES)[number];

/** What is for sale together: each is set up by itself. */
export type ShopType = "COINPACKS" | "GAME" | "PIGGY_BANK" | "VIP_UPGRADE" | "SPECIAL_DEAL" | HotDealShopType;

export const isHotDealShopType = isOneOf(...HOT_DEAL_SHOP_TYPES);

/** What the game server sells, by the names that it has for it. */
export type PurchasableType = "coinpack" | "game" | "game_discount" | "piggy_bank" | "special_deal";

/** Where the player started a purchase, and what is sold there. */
export const PURCHASE_ORIGINS = {
  "shop-coinpack": "coinpack",
  "shop-game": "game",
  "shop-hot-deal": "coinpack",
  "shop-instant-deal": "coinpack",
  "shop-timed-bonus-deal-friends": "coinpack",
  "shop-timed-bonus-deal-time": "coinpack",
  "shop-piggy-bank": "piggy_bank",
  "shop-special-deal": "special_deal",
  "vip-upgrade": "coinpack",
  /** The store has reported a payment that nothing on this device was waiting for. */
  "purchase-queue": "coinpack",
} as const satisfies Record<string, PurchasableType>;

export type PurchaseOrigin = keyof typeof PURCHASE_ORIGINS;

/** What the flow needs to know of anything that can be bought. */
export interface Product {
  /** The product's id in the store. */
  identifier: string;
  /** The game server's id of what is bought. */
  id: number;
  /** The game that is sold, at its own price or cheaper. */
  gameId?: number;
  credits?: number | null;
  /** Granted in place of `credits`. */
  dealCredits?: number | null;
  dealTickets?: number | null;
  vipPoints?: number;
  /** In a piggy bank. */
  savedCredits?: number;
  amount?: number;
  /** In which the game server has priced it. */
  currency?: string;
}

/** A purchase that has been opened at the game server. */
export interface Order {
  product: Product;
  purchaseReference: string;
  /** Of the game that is bought. */
  gameId: number | undefined;
}

/** By the product's id in the store. */
export type StorePrices = Record<string, { amount: number; currency: string }>;

/** The store's proof of payment; only the store and the game server understand it. */
export type PaymentData = Record<string, unknown>;

/** A payment that the device's store reports by itself. */
export interface StoreTransaction {
  productId: string;
  transactionIdentifier: string;
  encReceipt: string;
}

/** The store has taken the money, and then given the item up: the player is offered to complete the purchase. */
const PAID_STEPS = ["PROVIDER_SUCCESS", "CONSUME_SUCCESS"] as const;
export const isPaidStep = isOneOf(...PAID_STEPS);

/** A purchase whose delivery the player has not seen yet. */
export interface ContinuablePurchase {
  purchase: PurchaseRecord;
  /** Begun on this device, listed by the game server, or still held by the store. */
  type: "INCOMPLETE" | "SERVER_OPEN" | "RESTORED";
  /** Opened, paid, or the player's; or the money is on its way, or its failure is being reported. */
  state?: "INITIATED" | (typeof PAID_STEPS)[number] | "DELIVERED" | "PENDING" | "CLIENT_FAILED";
  paymentData?: PaymentData;
  error?: PurchaseFailure;
  /** The last one that the player has heard of. The purchase may raise it while the app is closed. */
  vipStatus?: string;
}

/** Each delivery has its place among the player's. */
export const isDelivered = ({ completedRank }: Pick<PurchaseRecord, "completedRank">) =>
  isNumber(completedRank);

/** As the game server is told of it. */
export interface PurchaseFailure {
  message: string;
  code: number;
}
