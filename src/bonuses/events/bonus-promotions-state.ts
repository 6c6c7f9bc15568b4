import { createSlice } from "@reduxjs/toolkit";
import type { BonusPromotionRecord } from "#core/data/bonus-records.ts";
import type { RootState } from "#core/store/root-state.ts";

/** Times in which a bonus pays more or comes sooner. */
export interface BonusPromotionsState {
  entities: Map<number, BonusPromotionRecord>;
  promotionSeenIds: number[];
}

const initialState: BonusPromotionsState = { entities: new Map(), promotionSeenIds: [] };

export const selectPromotionSeenIds = (state: RootState) => state.get("bonusPromotions").promotionSeenIds;

export const BonusPromotionsSlice = createSlice({ name: "bonusPromotions", initialState, reducers: {} });
