import { path, sendRequest } from "#core/api/request.ts";
import type { ApiTeam } from "./team-records.ts";

export const teamsApi = {
  /** Teams that the player may join. */
  fetchSuitableTeams: () => sendRequest<{ teams: ApiTeam[] }>("GET", path`v2/teams/suitable`),
};
