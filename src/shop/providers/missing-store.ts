/** Where nothing can be bought: the shops say so, and everything else works. */
import { t } from "#core/i18n/i18n.ts";
import type { StoreProvider } from "./store-provider.ts";

/** As the stores of the phones name it, so that the shops tell the reason. */
const BILLING_UNAVAILABLE = 3;

const refuse = async () => {
  throw Object.assign(new Error(t("overlays.shop.error.noStore")), { errorCode: BILLING_UNAVAILABLE });
};

export const missingStore: StoreProvider = {
  initialize: refuse,
  fetchPrices: refuse,
  purchase: refuse,
  consume: refuse,
  completePurchase: refuse,
  restorePurchase: async () => [],
};
