import { path, sendRequest } from "#core/api/request.ts";
import type { ApiTeam, TeamMemberRecord } from "./team-records.ts";

export const teamsApi = {
  /** Teams that the player may join. */
  fetchSuitableTeams: () => sendRequest<{ teams: ApiTeam[] }>("GET", path`v2/teams/suitable`),

  fetchTeam: (teamId: number) => sendRequest<{ team: ApiTeam }>("GET", path`v2/teams/${teamId}`),

  fetchTeamMembers: (teamId: number) =>
    sendRequest<{ teamMembers: TeamMemberRecord[] }>("GET", path`v2/teams/${teamId}/members`),

  /** Asks somebody of the player's team to become a friend. */
  sendFriendRequestToMember: (userId: number) =>
    sendRequest("POST", path`v2/friend_requests/teams`, { id: userId }),
};
