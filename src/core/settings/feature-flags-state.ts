import { createSlice } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";

export interface FeatureFlagsState {
  highrollerBundles: boolean;
  highrollerLevels: boolean;
}

const initialState: FeatureFlagsState = { highrollerBundles: false, highrollerLevels: false };

export const isHighrollerBundlesFeatureEnabled = (state: RootState) =>
  state.get("featureFlags").highrollerBundles;
export const isHighrollerLevelsFeatureEnabled = (state: RootState) =>
  state.get("featureFlags").highrollerLevels;
export const isHighrollerFeatureEnabled = (state: RootState) =>
  isHighrollerBundlesFeatureEnabled(state) || isHighrollerLevelsFeatureEnabled(state);

export const FeatureFlagsSlice = createSlice({ name: "featureFlags", initialState, reducers: {} });
