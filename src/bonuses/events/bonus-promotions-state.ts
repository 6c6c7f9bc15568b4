import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import type { BonusPromotionRecord } from "../promotion-records.ts";

/** Times in which a bonus pays more or comes sooner. */
export interface BonusPromotionsState {
  entities: Map<number, BonusPromotionRecord>;
  promotionSeenIds: number[];
}

const initialState: BonusPromotionsState = { entities: new Map(), promotionSeenIds: [] };

export const selectBonusPromotionsById = (state: RootState) => state.get("bonusPromotions").entities;
export const selectPromotionSeenIds = (state: RootState) => state.get("bonusPromotions").promotionSeenIds;

export const BonusPromotionsSlice = createSlice({
  name: "bonusPromotions",
  initialState,
  reducers: {
    promotionsReceive(state, { payload }: PayloadAction<{ bonusPromotions: BonusPromotionRecord[] }>) {
      state.entities = new Map(payload.bonusPromotions.map((promotion) => [promotion.id, promotion]));
      // Those that have gone don't come back.
      state.promotionSeenIds = state.promotionSeenIds.filter((id) => state.entities.has(id));
    },
    /** Adds to those that were seen before: the list may not have come yet. */
    setPromotionSeenIds(state, { payload }: PayloadAction<{ promotionSeenIds: readonly number[] }>) {
      state.promotionSeenIds = [...new Set([...state.promotionSeenIds, ...payload.promotionSeenIds])];
    },
  },
});
