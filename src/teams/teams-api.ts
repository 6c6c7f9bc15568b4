import type { ApiImage } from "#core/api/api-images.ts";
import { path, sendRequest } from "#core/api/request.ts";
import { sendOnce, sendUntilHeard } from "#core/api/send-until-heard.ts";
import { isList, isRecordOf } from "#core/utils/shapes.ts";
import type { ApiTeamMission } from "./team-contest-records.ts";
import type { ApiTeam, ApiTeamMember, TeamChoices } from "./team-records.ts";

interface TeamAnswer {
  team: ApiTeam;
}

export const teamsApi = {
  /** Teams that the player may join. */
  fetchSuitableTeams: () => sendRequest("GET", path`v2/teams/suitable`, {}, { teams: isList<ApiTeam> }),

  /** Here and for the members: a team met in somebody's profile is known by its hashed id. */
  fetchTeam: (teamId: number | string) =>
    sendRequest<TeamAnswer>("GET", path`v2/teams/${teamId}`, {}, { team: isRecordOf }),

  /** Who was invited may look into a closed team. */
  fetchTeamMembers: (teamId: number | string, inviteToken?: string) =>
    sendRequest(
      "GET",
      path`v2/teams/${teamId}/members`,
      { inviteToken },
      { teamMembers: isList<ApiTeamMember> },
    ),

  checkTeamName: (name: string) => sendRequest("GET", path`v2/teams/check_name`, { name }),

  /** The pictures that a team can choose from. */
  fetchTeamAvatars: () =>
    sendRequest(
      "GET",
      path`v2/team_avatars`,
      {},
      { teamAvatars: isList<{ key: string } & ApiImage<"image">> },
    ),

  /** The server takes no more than the player was told. A new team begins with a mission. */
  createTeam: (team: TeamChoices, creditsAmountRequired: number) =>
    sendOnce<TeamAnswer & { mission?: ApiTeamMission }>(
      "POST",
      path`v2/teams`,
      {
        team,
        creditsAmountRequired,
      },
      { team: isRecordOf },
    ),

  joinTeam: (teamId: number, inviteToken?: string) =>
    sendOnce<TeamAnswer>("POST", path`v2/teams/${teamId}/join`, { inviteToken }, { team: isRecordOf }),

  /** Leaves the one and joins the other at once. */
  switchTeam: (teamId: number, currentTeamId: number | undefined, inviteToken?: string) =>
    sendOnce<TeamAnswer>(
      "POST",
      path`v2/teams/${teamId}/switch`,
      { currentTeamId, inviteToken },
      { team: isRecordOf },
    ),

  updateTeam: (teamId: number, team: Partial<TeamChoices & { description: string }>) =>
    sendUntilHeard<TeamAnswer>("PUT", path`v2/teams/${teamId}`, { team }, { team: isRecordOf }),

  leaveTeam: (teamId: number) => sendOnce("POST", path`v2/teams/${teamId}/leave`),

  kickMember: (userId: number) => sendUntilHeard("POST", path`v2/team_members/${userId}/kick`),
  promoteMember: (userId: number) => sendUntilHeard("POST", path`v2/team_members/${userId}/promote`),
  demoteMember: (userId: number) => sendUntilHeard("POST", path`v2/team_members/${userId}/demote`),

  createTeamInviteLink: (teamId: number) =>
    sendUntilHeard(
      "POST",
      path`v2/team_invite_links`,
      { teamId },
      { inviteLink: isRecordOf<{ branchUrl: string }> },
    ),

  fetchTeamOfInviteLink: (inviteToken: string) =>
    sendRequest<TeamAnswer>("GET", path`v2/team_invite_links/${inviteToken}/team`, {}, { team: isRecordOf }),

  /** Asks somebody of the player's team to become a friend. */
  sendFriendRequestToMember: (userId: number) =>
    sendUntilHeard("POST", path`v2/friend_requests/teams`, { id: userId }),

  reportTeamName: (teamId: number, teamName: string) =>
    sendUntilHeard("POST", path`v2/teams/${teamId}/report_name`, { teamName }),
};
