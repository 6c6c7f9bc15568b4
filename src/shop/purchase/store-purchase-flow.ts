/** Everything that is bought in the app is bought through these, and what was paid finds its way through them. */
import { initializeShop } from "./initialize-shop-thunks.ts";
import { cancelPurchase } from "./purchase-failure-thunks.ts";
import { purchase } from "./purchase-thunks.ts";
import { handleGooglePlayPurchases, restoreIncompletePurchases } from "./restore-purchases-thunks.ts";
import { completeRedirectPurchase, resumeContinuablePurchase } from "./resume-purchase-thunks.ts";
import { handleStoreTransaction } from "./store-transaction-thunks.ts";

export const StorePurchaseFlow = {
  initialize: initializeShop,
  purchase,
  cancelPurchase,
  resumeContinuablePurchase,
  completeRedirectPurchase,
  restoreIncompletePurchases,
  handleGooglePlayPurchases,
  handleStoreTransaction,
};
