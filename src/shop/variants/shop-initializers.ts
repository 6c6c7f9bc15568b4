import type { AppThunk } from "#core/store/root-state.ts";
import type { ShopType } from "../purchase/purchase-records.ts";

/** How each shop is set up anew after a purchase that was completed outside it; nothing for those that needn't be. */
export const shopInitializers: { readonly [Type in ShopType]?: () => AppThunk<unknown> } = {};
