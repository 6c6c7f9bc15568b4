import { ApiClient } from "#core/api/api-client.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { mapApiTeam } from "./team-records.ts";
import { TeamsSlice } from "./teams-state.ts";

const { suitableTeamsFetchStart, suitableTeamsReceive, suitableTeamsFetchError } = TeamsSlice.actions;

const fetchSuitableTeams = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  dispatch(suitableTeamsFetchStart());
  try {
    const { teams } = await ApiClient.fetchSuitableTeams();
    const factor = selectSystem(getState()).display?.imageFactor;
    dispatch(suitableTeamsReceive({ teams: teams.map((team) => mapApiTeam(team, factor)) }));
  } catch {
    dispatch(suitableTeamsFetchError());
  }
};

/** They needn't be the newest to be suggested. */
const fetchSuitableTeamsOnce = (): AppThunk => (dispatch, getState) => {
  if (!getState().get("teams").didFetchSuitables) dispatch(fetchSuitableTeams());
};

export const TeamOperations = { fetchSuitableTeamsOnce };
