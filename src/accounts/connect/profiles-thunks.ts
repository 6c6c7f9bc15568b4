import { ApiClient } from "#core/api/api-client.ts";
import { mapApiProfiles } from "#core/data/player-records.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { profilesReceive } from "./profiles-actions.ts";
import { areProfilesKnown } from "./profiles-state.ts";

export const fetchProfiles = (): AppThunk<Promise<void>> => async (dispatch) => {
  const { profiles } = await ApiClient.fetchProfiles();
  const byType = mapApiProfiles(profiles).map((profile) => [profile.type, profile]);
  dispatch(profilesReceive({ profiles: Object.fromEntries(byType) }));
};

/** They come a moment after the login, or not at all when that answer got lost. */
export const fetchMissingProfiles = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (!areProfilesKnown(getState())) await dispatch(fetchProfiles());
};
