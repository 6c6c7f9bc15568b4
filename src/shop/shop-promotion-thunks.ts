/** The theme of the shop comes and goes with its promotion. */
import { ApiClient } from "#core/api/api-client.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { CountdownRegistry } from "#core/time/countdown-registry.ts";
import { ShopPromotionSlice, selectShopPromotion } from "./shop-promotion-state.ts";
import { mapApiShopPromotion } from "./shop-records.ts";

const { receive, reset } = ShopPromotionSlice.actions;

/** Runs again at the promotion's end. Without an answer the known one stays until then. */
const fetchShopPromotion = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  try {
    const { shopPromotion, availability } = await ApiClient.fetchShopPromotion();
    if (shopPromotion) {
      // The mapping picks one address per picture for this display, so the store holds no list of
      // versions.
      const promotion = mapApiShopPromotion(
        { shopPromotion, availability },
        selectSystem(getState()).display?.imageFactor,
      );
      dispatch(receive({ promotion }));
    } else if (selectShopPromotion(getState())) {
      // Reached when the server answers that no promotion runs; with none in the store there is
      // nothing to reset.
      dispatch(reset());
    }
  } catch {
    const { endingAt } = selectShopPromotion(getState()) ?? {};
    if (endingAt && ApiClient.calculateSecondsUntil(endingAt) <= 0) dispatch(reset());
  }
  // Read again, because the steps above may have replaced or removed the promotion. This also runs
  // after a failed request: with 30 seconds left, the promotion stays and the countdown is set to
  // 30.
  const { endingAt } = selectShopPromotion(getState()) ?? {};
  if (endingAt) CountdownRegistry.register("SHOP_PROMOTION", ApiClient.calculateSecondsUntil(endingAt));
};

export const ShopPromotionActions = { fetchShopPromotion };
