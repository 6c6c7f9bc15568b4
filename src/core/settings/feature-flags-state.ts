/*
 * Keeps the feature flags in the store and answers whether the highroller features are on. Both
 * are off until settings arrive that bring flags.
 */
import { createReducer } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import { settingsReceive } from "./settings-actions.ts";
import type { FeatureFlagsRecord } from "./settings-records.ts";

export type FeatureFlagsState = FeatureFlagsRecord;

const initialState: FeatureFlagsState = { highrollerBundles: false, highrollerLevels: false };

export const isHighrollerBundlesFeatureEnabled = (state: RootState) =>
  state.get("featureFlags").highrollerBundles;
export const isHighrollerLevelsFeatureEnabled = (state: RootState) =>
  state.get("featureFlags").highrollerLevels;
export const isHighrollerFeatureEnabled = (state: RootState) =>
  isHighrollerBundlesFeatureEnabled(state) || isHighrollerLevelsFeatureEnabled(state);

export const featureFlagsReducer = createReducer(initialState, (builder) => {
  // Flags that arrive replace the earlier ones as a whole; without any, the known ones stay.
  builder.addCase(settingsReceive, (flags, { payload }) => payload.featureFlags ?? flags);
});
