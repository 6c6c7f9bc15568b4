/** What happens to a purchase between the tap on a price and the credits on the player's account. */
import type { PurchaseRecord } from "#core/data/shop-records.ts";

/** What is for sale together: each is set up by itself, and the deals have a popup each. */
export type HotDealShopType =
  | "HOT_DEAL"
  | "INSTANT_DEAL"
  | "ARCADE_ROOM_TICKET_DEAL"
  | "HIGHROLLER_BUNDLE_TICKET_DEAL"
  | "TIMED_BONUS_DEAL_FRIENDS"
  | "TIMED_BONUS_DEAL_TIME";

export type ShopType = "COINPACKS" | "GAME" | "PIGGY_BANK" | "VIP_UPGRADE" | "SPECIAL_DEAL" | HotDealShopType;

/** Where the player started a purchase. */
export type PurchaseOrigin =
  | "shop-coinpack"
  | "shop-game"
  | "shop-hot-deal"
  | "shop-instant-deal"
  | "shop-timed-bonus-deal-friends"
  | "shop-timed-bonus-deal-time"
  | "shop-piggy-bank"
  | "shop-special-deal"
  | "vip-upgrade"
  | "purchase-queue";

/** A purchase that has not been delivered yet. */
export interface ContinuablePurchase {
  purchase: PurchaseRecord;
  /** Begun on this device, listed by the game server, or still held by the store. */
  type: "INCOMPLETE" | "SERVER_OPEN" | "RESTORED";
  state?: "INITIATED" | "PROVIDER_SUCCESS" | "CONSUME_SUCCESS" | "CLIENT_FAILED";
  /** The store's proof of payment; only the store and the game server understand it. */
  paymentData?: unknown;
  error?: { message: string; code?: number | string };
}
