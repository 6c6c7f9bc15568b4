import type { AppThunk } from "#core/store/root-state.ts";
import type { ShopType } from "./purchase-records.ts";

/** After a purchase that was completed outside the shop, this sells under other conditions. */
export const reinitializeShop =
  (shopType: ShopType | undefined): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!shopType) return;
    // The shops are built on the purchase flow; at load time it must not need them.
    const { shopInitializers } = await import("../variants/shop-initializers.ts");
    const initialize = shopInitializers[shopType];
    if (initialize) await dispatch(initialize());
  };
