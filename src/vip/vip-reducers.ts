/*
 * Gathers this folder's reducers under their state keys; the VIP selectors rely on the key "vip".
 */
import { AppContextSlice } from "./highroller/app-context-state.ts";
import { HighrollerBundlesSlice } from "./highroller/highroller-bundles-state.ts";
import { vipReducer } from "./vip-state.ts";

export const vipReducers = {
  appContext: AppContextSlice.reducer,
  highrollerBundles: HighrollerBundlesSlice.reducer,
  vip: vipReducer,
};
