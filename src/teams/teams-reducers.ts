/*
 * Gathers the reducers of the team screens, missions, league and teams under the keys of their
 * state.
 */
import { teamLeagueReducer } from "./league/team-league-state.ts";
import { teamMissionReducer } from "./missions/team-mission-state.ts";
import { TeamsSlice } from "./teams-state.ts";
import { uiTeamsReducer } from "./ui-teams-state.ts";

export const teamsReducers = {
  teamLeague: teamLeagueReducer,
  teamMission: teamMissionReducer,
  teams: TeamsSlice.reducer,
  uiTeams: uiTeamsReducer,
};
