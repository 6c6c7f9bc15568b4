/** Coin packs whose VIP points lift the player to the next level. */
import type { AppThunk } from "#core/store/root-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { Product } from "../purchase/purchase-records.ts";
import { StorePurchaseFlow } from "../purchase/store-purchase-flow.ts";
import { selectShopPromotionId } from "../shop-promotion-state.ts";
import { ShopPromotionActions } from "../shop-promotion-thunks.ts";
import { buy } from "./buy-thunks.ts";
import { CoinpacksShop } from "./coinpacks-shop-thunks.ts";

/**
 * Uses the same packs as the coin pack shop; only the shop type differs.
 */
const initialize = () =>
  StorePurchaseFlow.initialize(CoinpacksShop.fetchCoinpacks, { shopType: "VIP_UPGRADE" });

const purchase =
  (product: Product): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // Read before the purchase, so that it names the promotion under which the player tapped.
    const shopPromotionId = selectShopPromotionId(getState());
    // Without a sale nothing below runs: the popup stays open and the promotion isn't fetched
    // again.
    const isBought = await dispatch(buy({ product, origin: "vip-upgrade", shopPromotionId }, initialize));
    if (!isBought) return;
    dispatch(UiActions.hidePopup("shop-vip-upgrade", { shopType: "VIP_UPGRADE" }));
    // Its answer empties the list of coin packs.
    await dispatch(ShopPromotionActions.fetchShopPromotion());
    // Has to be last: before the promotion's answer, the packs it loads would be emptied out
    // again.
    await dispatch(initialize());
  };

export const VipUpgradeShop = { initialize, purchase };
