import { createSlice } from "@reduxjs/toolkit";
import type { PurchaseLimitRecord } from "#core/data/shop-records.ts";
import type { RootState } from "#core/store/root-state.ts";

/** The most that the player may spend. */
export interface PurchaseLimitsState {
  current?: PurchaseLimitRecord;
}

const initialState: PurchaseLimitsState = {};

export const selectCurrentPurchaseLimit = (state: RootState) => state.get("purchaseLimits").current;

export const PurchaseLimitsSlice = createSlice({ name: "purchaseLimits", initialState, reducers: {} });
