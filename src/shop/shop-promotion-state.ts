import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import type { ShopPromotionRecord } from "./shop-records.ts";

/** The theme that the shop has while a promotion runs. */
export interface ShopPromotionState {
  current?: ShopPromotionRecord;
  seenId?: number;
}

const initialState: ShopPromotionState = {};

export const selectShopPromotion = (state: RootState) => state.get("shopPromotion").current;
export const selectShopPromotionId = (state: RootState) => selectShopPromotion(state)?.id;
const selectSeenShopPromotionId = (state: RootState) => state.get("shopPromotion").seenId;

/** Until the player has closed the shop once, the promotion also shows in the top bar. */
export const logoImageUrl = (state: RootState) =>
  selectShopPromotionId(state) === selectSeenShopPromotionId(state)
    ? undefined
    : selectShopPromotion(state)?.logoBackgroundImageUrl;

/** Without a picture the shop looks as always. */
export const isShopBackgroundValid = (promotion: ShopPromotionRecord | undefined) =>
  !!promotion?.shopBackgroundImageUrl;

export const ShopPromotionSlice = createSlice({
  name: "shopPromotion",
  initialState,
  reducers: {
    receive(state, { payload }: PayloadAction<{ promotion: ShopPromotionRecord }>) {
      state.current = payload.promotion;
    },
    reset(state) {
      delete state.current;
    },
    markSeen(state) {
      state.seenId = state.current?.id;
    },
  },
});
