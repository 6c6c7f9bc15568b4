/*
 * Fetches the settings and stores them, mapped for the running platform, in one action with the
 * feature flags. When the request fails, nothing is dispatched and the state stays as it was.
 */
import { ApiClient } from "#core/api/api-client.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { settingsReceive } from "./settings-actions.ts";
import { mapApiSettings } from "./settings-records.ts";

export const fetchSettings = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { featureFlags, ...settings } = await ApiClient.fetchSettings();
  const { platform } = selectSystem(getState());
  dispatch(settingsReceive({ settings: mapApiSettings(settings, platform), featureFlags }));
};
