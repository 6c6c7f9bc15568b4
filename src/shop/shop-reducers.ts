import { availabilitiesReducer } from "./availabilities-state.ts";
import { ShopLevelNotificationSlice } from "./shop-level-notification-state.ts";
import { ShopPromotionSlice } from "./shop-promotion-state.ts";
import { shopReducer } from "./shop-state.ts";
import { SpecialDealSlice } from "./special-deal-state.ts";
import { uiShopReducer } from "./ui-shop-state.ts";
import { vouchersReducer } from "./vouchers-state.ts";

export const shopReducers = {
  availabilities: availabilitiesReducer,
  shop: shopReducer,
  shopLevelNotification: ShopLevelNotificationSlice.reducer,
  shopPromotion: ShopPromotionSlice.reducer,
  specialDeal: SpecialDealSlice.reducer,
  uiShop: uiShopReducer,
  vouchers: vouchersReducer,
};
