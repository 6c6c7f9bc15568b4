/*
 * Fetches the promotions and replaces those in the state. If the request fails, the error goes to
 * the caller before anything is dispatched, so the former list stays.
 */
import { ApiClient } from "#core/api/api-client.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { mapApiBonusPromotion } from "../promotion-records.ts";
import { BonusPromotionsSlice } from "./bonus-promotions-state.ts";

export const fetchBonusPromotions = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const answer = await ApiClient.fetchBonusPromotions();
  // The display may not be known yet; the mapping then gets undefined as its factor.
  const { display } = selectSystem(getState());
  const bonusPromotions = answer.bonusPromotions.map((promotion) =>
    mapApiBonusPromotion(promotion, display?.imageFactor),
  );
  dispatch(BonusPromotionsSlice.actions.promotionsReceive({ bonusPromotions }));
};
