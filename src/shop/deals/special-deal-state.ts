/*
 * Keeps the special deals in a native Map, which the reducer fills one deal at a time and the
 * selector hands out whole.
 */
import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import type { SpecialDealRecord } from "../shop-records.ts";

/** The deals that vouchers open, by id. */
export type SpecialDealState = Map<number, SpecialDealRecord>;

/**
 * Immer changes a native Map only once its enableMapSet has been called.
 */
const initialState: SpecialDealState = new Map();

export const selectSpecialDealsById = (state: RootState) => state.get("specialDeal");

export const SpecialDealSlice = createSlice({
  name: "specialDeal",
  initialState,
  reducers: {
    // A deal with a known id replaces the earlier one.
    receive(deals, { payload }: PayloadAction<{ specialDeal: SpecialDealRecord }>) {
      deals.set(payload.specialDeal.id, payload.specialDeal);
    },
  },
});
