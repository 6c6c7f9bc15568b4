import { createReducer } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import { settingsReceive } from "./settings-actions.ts";

/** The high-roller features. The server switches each one on by tuning it in the settings. */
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

export const featureFlagsReducer = createReducer(initialState, (builder) => {
  builder.addCase(settingsReceive, (_, { payload: { settings } }) => ({
    highrollerBundles: !!settings.highroller.welcomeBundleIds?.length,
    highrollerLevels: !!settings.highroller.level1SpinLimit,
  }));
});
