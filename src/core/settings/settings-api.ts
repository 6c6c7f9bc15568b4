/*
 * Requests the settings and the feature flags in one answer, with a check for each section by its
 * name. The checks are given per section, not per field, so a missing field is left to whoever
 * maps the settings.
 */
import { path, sendRequest } from "#core/api/request.ts";
import { isRecordOf } from "#core/utils/shapes.ts";
import type { FeatureFlagsState } from "./feature-flags-state.ts";
import type { ApiSettings } from "./settings-records.ts";

export const settingsApi = {
  fetchSettings: () =>
    sendRequest<ApiSettings & { featureFlags: FeatureFlagsState }>(
      "GET",
      path`v2/settings`,
      {},
      {
        application: isRecordOf,
        userNameValidation: isRecordOf,
        teamNameValidation: isRecordOf,
        teamMissions: isRecordOf,
        slotTour: isRecordOf,
        screenshotPinwall: isRecordOf,
        highroller: isRecordOf,
        featureFlags: isRecordOf,
      },
    ),
};
