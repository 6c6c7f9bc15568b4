import { ApiClient } from "#core/api/api-client.ts";
import { mapApiProfiles } from "#core/data/player-records.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { profilesReceive } from "./profiles-actions.ts";

export const fetchProfiles = (): AppThunk<Promise<void>> => async (dispatch) => {
  const { profiles } = await ApiClient.fetchProfiles();
  const byType = mapApiProfiles(profiles).map((profile) => [profile.type, profile]);
  dispatch(profilesReceive({ profiles: Object.fromEntries(byType) }));
};
