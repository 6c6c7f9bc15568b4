/** What is asked of the game server about teams. */
import { changeVisibility, updateTeamDescription } from "./edit-team-thunks.ts";
import {
  catchUpWithTeam,
  fetchCurrent,
  fetchMembers,
  fetchSuitableTeams,
  fetchSuitableTeamsOnce,
  fetchTeam,
} from "./fetch-teams-thunks.ts";
import { activateInviteLink, createInviteLink, shareInviteLink } from "./team-invitation-thunks.ts";
import { sendFriendRequestToMember } from "./team-member-thunks.ts";
import { reportName } from "./team-name-thunks.ts";

export const TeamOperations = {
  fetch: fetchTeam,
  fetchCurrent,
  catchUp: catchUpWithTeam,
  fetchMembers,
  fetchSuitableTeams,
  fetchSuitableTeamsOnce,
  changeVisibility,
  updateTeamDescription,
  createInviteLink,
  shareInviteLink,
  activateInviteLink,
  sendFriendRequestToMember,
  reportName,
};
