/** Everything that is bought in the app is bought through these. */
import { initializeShop } from "./initialize-shop-thunks.ts";
import { cancelPurchase } from "./purchase-failure-thunks.ts";
import { purchase } from "./purchase-thunks.ts";

export const StorePurchaseFlow = {
  initialize: initializeShop,
  purchase,
  cancelPurchase,
};
