/** A store that answers after a while, and never takes money. */
import { ApiClient } from "#core/api/api-client.ts";
import { wait } from "#core/time/wait.ts";
import { listedPrices } from "./listed-prices.ts";
import type { StoreProvider } from "./store-provider.ts";

const ANSWER_MS = 1000;

/**
 * Nothing bought here is remembered: consume has nothing to do and restorePurchase gives an empty
 * list, so a purchase that isn't completed can't be found again through this store.
 */
export const developmentStore: StoreProvider = {
  async initialize() {},

  async fetchPrices(products) {
    await wait(ANSWER_MS);
    return listedPrices(products);
  },

  async purchase() {
    await wait(ANSWER_MS);
    return { productType: "test", receipt: `receipt${Date.now()}`, signature: `signature${Date.now()}` };
  },

  async consume() {},

  // The payment data from purchase is left aside. The server gets two fixed texts instead,
  // whatever receipt was made above.
  completePurchase: ({ purchaseReference, deviceId }) =>
    ApiClient.completePurchase({
      purchaseReference,
      deviceId,
      receipt: "development-receipt",
      signature: "development-signature",
    }),

  restorePurchase: async () => [],
};
