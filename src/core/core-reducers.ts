/*
 * Gathers the core's reducers in one map; handed to a Redux store, its keys become the names of
 * their parts of the state.
 */
import { SorvakSlice } from "./realtime/sorvak-state.ts";
import { featureFlagsReducer } from "./settings/feature-flags-state.ts";
import { settingsReducer } from "./settings/settings-state.ts";
import { BootupSlice } from "./start/bootup-state.ts";
import { systemReducer } from "./system/system-state.ts";

export const coreReducers = {
  bootup: BootupSlice.reducer,
  featureFlags: featureFlagsReducer,
  settings: settingsReducer,
  sorvak: SorvakSlice.reducer,
  system: systemReducer,
};
