import { createSlice } from "@reduxjs/toolkit";

/** The player's new level has brought something new to the shop. */
export interface ShopLevelNotificationState {
  /** The level that is to be pointed out; absent once the player has seen it. */
  pendingLevelId?: number;
}

const initialState: ShopLevelNotificationState = {};

export const ShopLevelNotificationSlice = createSlice({
  name: "shopLevelNotification",
  initialState,
  reducers: {},
});
