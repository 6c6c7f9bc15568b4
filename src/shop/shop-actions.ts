import { createAction } from "@reduxjs/toolkit";
import type { UserBalances } from "#core/data/player-records.ts";
import type { PurchaseRecord } from "#core/data/shop-records.ts";
import type { PurchaseOrigin } from "./purchase-records.ts";

export const shopPurchaseSuccess = createAction<{
  purchase: PurchaseRecord;
  origin: PurchaseOrigin;
  vipLevelChanged: boolean;
  user: UserBalances;
  footerType?: string;
}>("SHOP_PURCHASE_SUCCESS");
