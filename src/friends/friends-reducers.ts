/*
 * Names the parts of the state; selectors read them by these keys.
 */
import { friendsReducer } from "./friends-state.ts";
import { ScreenshotsSlice } from "./screenshots/screenshots-state.ts";

export const friendsReducers = {
  friends: friendsReducer,
  screenshots: ScreenshotsSlice.reducer,
};
