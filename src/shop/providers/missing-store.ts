/** Where nothing can be bought: the shops say so, and everything else works. */
import type { StoreProvider } from "./store-provider.ts";

const refuse = async () => {
  throw new Error("Nothing can be bought on this device");
};

export const missingStore: StoreProvider = {
  initialize: refuse,
  fetchPrices: refuse,
  purchase: refuse,
  consume: refuse,
  completePurchase: refuse,
  restorePurchase: async () => [],
};
