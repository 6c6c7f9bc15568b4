/*
 * Keeps the purchase limit that is known at present. A fetched limit and one the player has set
 * arrive as two actions, but the reducer treats them alike and the later one replaces the earlier.
 * Sorting out outdated answers is therefore left to whoever dispatches.
 */
import { createAction, createReducer, isAnyOf } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import type { PurchaseLimitRecord } from "#shop/shop-records.ts";

/** The most that the player may spend in a month. */
export interface PurchaseLimitsState {
  /**
   * Missing until a limit has arrived, so readers have to cope with `undefined`.
   */
  current?: PurchaseLimitRecord;
}

const initialState: PurchaseLimitsState = {};

export const purchaseLimitReceived = createAction<{ limit: PurchaseLimitRecord }>("PURCHASE_LIMIT_RECEIVE");
/** The player has set it. */
export const purchaseLimitSelfImposedChange = createAction<{ limit: PurchaseLimitRecord }>(
  "PURCHASE_LIMIT_SELF_IMPOSED_CHANGED",
);

export const selectCurrentPurchaseLimit = (state: RootState) => state.get("purchaseLimits").current;

export const purchaseLimitsReducer = createReducer(initialState, (builder) => {
  builder.addMatcher(isAnyOf(purchaseLimitReceived, purchaseLimitSelfImposedChange), (state, { payload }) => {
    state.current = payload.limit;
  });
});
