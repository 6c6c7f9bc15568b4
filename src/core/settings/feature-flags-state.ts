import { createReducer } from "@reduxjs/toolkit";
import type { FeatureFlagsRecord } from "#core/data/settings-records.ts";
import type { RootState } from "#core/store/root-state.ts";
import { settingsReceive } from "./settings-actions.ts";

export type FeatureFlagsState = FeatureFlagsRecord;

const initialState: FeatureFlagsState = { highrollerBundles: false, highrollerLevels: false };

export const isHighrollerBundlesFeatureEnabled = (state: RootState) =>
  state.get("featureFlags").highrollerBundles;
export const isHighrollerLevelsFeatureEnabled = (state: RootState) =>
  state.get("featureFlags").highrollerLevels;
export const isHighrollerFeatureEnabled = (state: RootState) =>
  isHighrollerBundlesFeatureEnabled(state) || isHighrollerLevelsFeatureEnabled(state);

export const featureFlagsReducer = createReducer(initialState, (builder) => {
  builder.addCase(settingsReceive, (flags, { payload }) => payload.featureFlags ?? flags);
});
