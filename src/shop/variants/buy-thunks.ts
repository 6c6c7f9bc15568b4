import type { AppThunk } from "#core/store/root-state.ts";
import type { WantedPurchase } from "../purchase/open-purchase-thunks.ts";
import { StorePurchaseFlow } from "../purchase/store-purchase-flow.ts";
import { ShopHelpers } from "./shop-helpers.ts";

/** Gives whether it was bought. If not, the player has heard why, and the shop is set up anew where that helps. */
export const buy =
  (wanted: WantedPurchase, initializeShop: () => AppThunk<unknown>): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    try {
      await dispatch(StorePurchaseFlow.purchase(wanted));
      return true;
    } catch (error) {
      if (ShopHelpers.shouldReinitializeShopOnError(error)) await dispatch(initializeShop());
      return false;
    }
  };
