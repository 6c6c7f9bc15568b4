/*
 * Fetches the discounts that are open but not yet in the store, all at the same time, and records
 * each outcome separately.
 */
import { ApiClient } from "#core/api/api-client.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { shopGameDiscountReceive, shopGameDiscountRemove } from "../shop-actions.ts";
import type { AvailabilityRecord } from "../shop-records.ts";
import { notFetchedGameDiscounts } from "./game-discount-selectors.ts";

/** Settles when each has come or failed. One that fails is tried again when the offers change. */
export const fetchMissingDiscounts = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  // Taken once, before the wait: a discount that opens in the meantime is left for the next call.
  const missing = notFetchedGameDiscounts(getState());
  await Promise.all(missing.map((availability) => dispatch(fetchDiscount(availability))));
};

const fetchDiscount =
  ({ targetId, targetUpdatedAt }: AvailabilityRecord): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const currency = getState().get("shop").get("providerCurrency");
    // Caught for each discount by itself, so a failed fetch doesn't make Promise.all reject while
    // others are still on their way.
    try {
      dispatch(
        shopGameDiscountReceive(await ApiClient.fetchGameDiscounts(targetId, currency, targetUpdatedAt)),
      );
    } catch {
      dispatch(shopGameDiscountRemove({ id: targetId }));
    }
  };
