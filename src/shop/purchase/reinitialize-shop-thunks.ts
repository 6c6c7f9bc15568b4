import type { AppThunk } from "#core/store/root-state.ts";
import type { ShopType } from "./purchase-records.ts";

/** How each shop is set up anew; nothing for those that needn't be. */
export type ShopInitializers = { readonly [Type in ShopType]?: () => AppThunk<unknown> };

let loadShops = async (): Promise<ShopInitializers> => ({});

/** The shops are built on the purchase flow, so it can't go and get them itself. */
export const handOverShops = (load: typeof loadShops) => {
  loadShops = load;
};

/** After a purchase that was completed outside the shop, this sells under other conditions. */
export const reinitializeShop =
  (shopType: ShopType | undefined): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const initialize = shopType && (await loadShops())[shopType];
    if (initialize) await dispatch(initialize());
  };
