import { path, sendRequest } from "#core/api/request.ts";
import type { ApiPurchaseLimit } from "#core/data/shop-records.ts";

export const purchaseLimitsApi = {
  /** The limit that holds for the player, whoever has set it. */
  fetchCurrentSupportOrSelfImposedPurchaseLimit: () =>
    sendRequest<{ limit: ApiPurchaseLimit }>("GET", path`v2/purchase_limit`),

  /** `checkOnly` asks whether the limit could be set, and sets nothing. */
  setSelfImposedPurchaseLimit: (amount: number, currency: string, checkOnly: boolean) =>
    sendRequest<{ limit: ApiPurchaseLimit }>("PUT", path`v2/purchase_limit`, { amount, currency, checkOnly }),
};
