import type { AppThunk } from "#core/store/root-state.ts";
import type { WantedPurchase } from "../purchase/open-purchase-thunks.ts";
import { OfferOverError } from "../purchase/purchase-errors.ts";
import { StorePurchaseFlow } from "../purchase/store-purchase-flow.ts";
import { ShopPromotionActions } from "../shop-promotion-thunks.ts";
import { ShopHelpers } from "./shop-helpers.ts";

/** Gives whether it was bought. If not, the player has heard why, and the shop is set up anew where that helps. */
export const buy =
  (wanted: WantedPurchase, initializeShop: () => AppThunk<unknown>): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    try {
      await dispatch(StorePurchaseFlow.purchase(wanted));
      return true;
    } catch (error) {
      // What the shop looks like goes with it.
      if (error instanceof OfferOverError) await dispatch(ShopPromotionActions.fetchShopPromotion());
      if (ShopHelpers.shouldReinitializeShopOnError(error)) await dispatch(initializeShop());
      return false;
    }
  };
