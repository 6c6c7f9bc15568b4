import { path, sendRequest } from "#core/api/request.ts";
import type { ApiSettings } from "#core/data/settings-records.ts";
import type { FeatureFlagsState } from "./feature-flags-state.ts";

export const settingsApi = {
  fetchSettings: () =>
    sendRequest<ApiSettings & { featureFlags: FeatureFlagsState }>("GET", path`v2/settings`),
};
