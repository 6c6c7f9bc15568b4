/** The shops behind the popup that offers one coin pack. */
import type { HotDealShopType } from "../purchase/purchase-records.ts";
import type { CoinpackRecord } from "../shop-records.ts";
import { HotDealShop } from "../variants/hot-deal-shop-thunks.ts";
import { VipUpgradeShop } from "../variants/vip-upgrade-shop-thunks.ts";

export type DealShopType = HotDealShopType | "VIP_UPGRADE";

/**
 * Spares the popup from knowing which shop stands behind it. What these methods give still has to
 * be dispatched.
 */
export const DealShops = {
  initialize: (shopType: DealShopType) =>
    shopType === "VIP_UPGRADE" ? VipUpgradeShop.initialize() : HotDealShop.initialize(shopType),

  // HotDealShop serves several occasions and so needs the shopType as well; for the VIP upgrade
  // the coin pack is enough.
  purchase: (shopType: DealShopType, coinpack: CoinpackRecord) =>
    shopType === "VIP_UPGRADE" ? VipUpgradeShop.purchase(coinpack) : HotDealShop.purchase(shopType, coinpack),
};
