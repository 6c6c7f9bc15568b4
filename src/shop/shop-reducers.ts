/*
 * Gathers the reducers of the shop's parts of the state in one table. The keys are the names that
 * selectors read with `state.get`, such as "shopPromotion", so a key and its selectors have to
 * change together.
 */
import { availabilitiesReducer } from "./availabilities/availabilities-state.ts";
import { SpecialDealSlice } from "./deals/special-deal-state.ts";
import { ShopLevelNotificationSlice } from "./shop-level-notification-state.ts";
import { ShopPromotionSlice } from "./shop-promotion-state.ts";
import { shopReducer } from "./shop-state.ts";
import { uiShopReducer } from "./ui-shop-state.ts";
import { vouchersReducer } from "./vouchers/vouchers-state.ts";

export const shopReducers = {
  availabilities: availabilitiesReducer,
  shop: shopReducer,
  shopLevelNotification: ShopLevelNotificationSlice.reducer,
  shopPromotion: ShopPromotionSlice.reducer,
  specialDeal: SpecialDealSlice.reducer,
  uiShop: uiShopReducer,
  vouchers: vouchersReducer,
};
