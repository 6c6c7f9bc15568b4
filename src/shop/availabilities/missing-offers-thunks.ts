/** Fetches what the shop has begun to offer. */
import type { AppThunk } from "#core/store/root-state.ts";
import { fetchMissingDiscounts } from "../game-shop/game-discount-thunks.ts";
import { loadPiggyBank } from "../piggy-bank/load-piggy-bank-thunks.ts";
import { selectShopPromotionId } from "../shop-promotion-state.ts";
import { ShopPromotionActions } from "../shop-promotion-thunks.ts";
import { AvailabilitySelectors } from "./availability-selectors.ts";

/**
 * Starts the requests side by side. If one fails the whole promise rejects, and the caller leaves
 * it to the next change to ask again.
 */
export const fetchMissingOffers = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const promotions = AvailabilitySelectors.selectActiveShopPromotionAvailabilitiesById(getState());
  // A theme is missing if promotions are open and the stored one isn't among them; -1 stands in
  // when none is stored.
  const isThemeMissing = promotions.size > 0 && !promotions.has(selectShopPromotionId(getState()) ?? -1);
  await Promise.all([
    dispatch(fetchMissingDiscounts()),
    getState().get("shop").get("piggyBank") ?? dispatch(loadPiggyBank()),
    isThemeMissing && dispatch(ShopPromotionActions.fetchShopPromotion()),
  ]);
};
