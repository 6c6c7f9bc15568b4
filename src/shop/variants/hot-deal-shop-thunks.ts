/** The hot deal: one coin pack, offered on several occasions. */
import { ApiClient } from "#core/api/api-client.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { FetchProducts } from "../purchase/initialize-shop-thunks.ts";
import type { HotDealShopType, Product, PurchaseOrigin } from "../purchase/purchase-records.ts";
import { StorePurchaseFlow } from "../purchase/store-purchase-flow.ts";
import { shopHotDealReceive } from "../shop-actions.ts";
import { ShopPromotionActions } from "../shop-promotion-thunks.ts";
import { mapApiHotDeal } from "../shop-records.ts";
import { selectShopHotDealPromotion } from "../shop-state.ts";
import { buy } from "./buy-thunks.ts";

/**
 * The deal goes into the state whole, with its promotion, while the setup gets only the coin pack,
 * the one thing in it that has a price.
 */
const fetchHotDeal: FetchProducts = () => async (dispatch, getState) => {
  const currency = getState().get("shop").get("providerCurrency");
  const hotDeal = mapApiHotDeal(await ApiClient.fetchHotDeal(currency));
  dispatch(shopHotDealReceive({ hotDeal }));
  return [hotDeal.coinpack];
};

const initialize = (shopType: HotDealShopType) => StorePurchaseFlow.initialize(fetchHotDeal, { shopType });

/**
 * Types without an entry, such as HOT_DEAL itself, count as "shop-hot-deal" in purchase.
 */
const origins: { readonly [Type in HotDealShopType]?: PurchaseOrigin } = {
  INSTANT_DEAL: "shop-instant-deal",
  TIMED_BONUS_DEAL_FRIENDS: "shop-timed-bonus-deal-friends",
  TIMED_BONUS_DEAL_TIME: "shop-timed-bonus-deal-time",
};

const purchase =
  (shopType: HotDealShopType, product: Product): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // The promotion is the one that came with the hot deal; it is undefined as long as no deal is
    // in the state.
    const wanted = {
      product,
      origin: origins[shopType] ?? "shop-hot-deal",
      shopPromotionId: selectShopHotDealPromotion(getState())?.id,
    };
    const isBought = await dispatch(buy(wanted, () => initialize(shopType)));
    // buy has already dealt with the failure, and the popup stays open.
    if (!isBought) return;
    dispatch(ShopPromotionActions.fetchShopPromotion());
    // Variants are told apart by their shop type; the plain hot deal goes without one.
    dispatch(UiActions.hidePopup("shop-hot-deal", shopType === "HOT_DEAL" ? {} : { shopType }));
    // Fetches the deal again after the purchase, and the caller waits for it.
    await dispatch(initialize(shopType));
  };

export const HotDealShop = { initialize, purchase };
