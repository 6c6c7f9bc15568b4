import { path, sendRequest } from "#core/api/request.ts";
import { sendUntilHeard } from "#core/api/send-until-heard.ts";
import { isRecordOf } from "#core/utils/shapes.ts";
import type { ApiPurchaseLimit } from "#shop/shop-records.ts";

export const purchaseLimitsApi = {
  /** The limit that holds for the player, whoever has set it. */
  fetchCurrentSupportOrSelfImposedPurchaseLimit: () =>
    sendRequest("GET", path`v2/purchase_limit`, {}, { limit: isRecordOf<ApiPurchaseLimit> }),

  /** `checkOnly` asks whether the limit could be set, and sets nothing. */
  setSelfImposedPurchaseLimit: (amount: number, currency: string, checkOnly: boolean) =>
    sendUntilHeard(
      "PUT",
      path`v2/purchase_limit`,
      { amount, currency, checkOnly },
      { limit: isRecordOf<ApiPurchaseLimit> },
    ),
};
