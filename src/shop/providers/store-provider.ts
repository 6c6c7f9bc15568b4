/** The store as the app sees it: the phone's own, the payment form of the browser, or a fake. */
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import type { UserBalances } from "#profile/player-records.ts";
import type { Order, PaymentData, Product, StorePrices } from "#shop/purchase/purchase-records.ts";
import type { ApiPurchase } from "../shop-records.ts";

/** What was bought in the store and not consumed yet. It is valid payment data, too. */
export interface OwnedPurchase extends PaymentData {
  productId: string;
  /** As the app gave it to the store with the purchase; the store may have lost it. */
  purchaseReference?: string;
  receipt: string;
  signature: string;
}

export interface CompletedPurchase {
  purchase: ApiPurchase;
  user: UserBalances;
}

export interface StoreProvider {
  /** Settles when the store can be used. */
  initialize(): Promise<void>;
  /** In units of the currency. A product that the store doesn't know is left out. */
  fetchPrices(products: readonly Product[]): Promise<StorePrices>;
  /** Asks the player for what the store wants to know before it can take the payment. */
  prepare?(order: Order): AppThunk<Promise<void>>;
  /**
   * Takes the payment, and keeps the reference with it. Rejects with a `UserCancelledError` when the player turns back.
   */
  purchase(product: Product, state: RootState, purchaseReference: string): Promise<PaymentData>;
  /** Lets the item be bought again. When it rejects, the item may be consumed all the same: the store's list tells. */
  consume(paymentData: PaymentData): Promise<void>;
  /** Has the game server deliver. */
  completePurchase(paid: {
    purchaseReference: string;
    deviceId: number | undefined;
    paymentData: PaymentData;
  }): Promise<CompletedPurchase>;
  /** What was paid and not consumed, on this device's account of the store. */
  restorePurchase(): Promise<OwnedPurchase[]>;
}
