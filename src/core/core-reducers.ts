import { SorvakSlice } from "./realtime/sorvak-state.ts";
import { FeatureFlagsSlice } from "./settings/feature-flags-state.ts";
import { settingsReducer } from "./settings/settings-state.ts";
import { BootupSlice } from "./start/bootup-state.ts";
import { SystemSlice } from "./system/system-state.ts";

export const coreReducers = {
  bootup: BootupSlice.reducer,
  featureFlags: FeatureFlagsSlice.reducer,
  settings: settingsReducer,
  sorvak: SorvakSlice.reducer,
  system: SystemSlice.reducer,
};
