import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";

/** The player's new level has brought something new to the shop. */
export interface ShopLevelNotificationState {
  /** The level that is to be pointed out; absent once the player has seen it. */
  pendingLevelId?: number;
}

const initialState: ShopLevelNotificationState = {};

export const selectShouldShowShopLevelNotification = (state: RootState) =>
  state.get("shopLevelNotification").pendingLevelId !== undefined;

export const ShopLevelNotificationSlice = createSlice({
  name: "shopLevelNotification",
  initialState,
  reducers: {
    shopLevelReached(state, { payload }: PayloadAction<{ levelId: number }>) {
      state.pendingLevelId = payload.levelId;
    },
    markShopLevelSeen(state) {
      delete state.pendingLevelId;
    },
  },
});
