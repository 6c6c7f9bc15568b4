/*
 * Fetches one special deal, turns the answer into a record and stores it in the slice. A failed
 * fetch isn't caught: the promise rejects, nothing is stored, and the caller has to handle it.
 */
import { ApiClient } from "#core/api/api-client.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { mapApiSpecialDeal } from "../shop-records.ts";
import { SpecialDealSlice } from "./special-deal-state.ts";

/** Priced in the store's currency, as far as it is known. */
export const fetchSpecialDeal =
  (specialDealId: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const currency = getState().get("shop").get("providerCurrency");
    const answer = await ApiClient.fetchSpecialDeal(specialDealId, currency);
    // Reads the state anew after the wait, so the image factor is the current one.
    const specialDeal = mapApiSpecialDeal(answer, selectSystem(getState()).display?.imageFactor);
    dispatch(SpecialDealSlice.actions.receive({ specialDeal }));
  };
