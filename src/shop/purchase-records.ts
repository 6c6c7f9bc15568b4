/** What happens to a purchase between the tap on a price and the credits on the player's account. */
import type { PurchaseRecord } from "#core/data/shop-records.ts";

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
