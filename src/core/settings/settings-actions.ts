/*
 * Defines the action that brings received settings, and feature flags if any, to the reducers.
 */
import { createAction } from "@reduxjs/toolkit";
import type { FeatureFlagsRecord, SettingsRecord } from "./settings-records.ts";

export const settingsReceive = createAction<{ settings: SettingsRecord; featureFlags?: FeatureFlagsRecord }>(
  "SETTINGS_RECEIVE",
);
