/** What is asked of the game server about teams. */
import {
  changeVisibility,
  editTeam,
  setVisibilityOnServer,
  updateTeamDescription,
} from "./edit-team-thunks.ts";
import {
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
  fetchMembers,
  fetchSuitableTeams,
  fetchSuitableTeamsOnce,
  edit: editTeam,
  changeVisibility,
  setVisibilityOnServer,
  updateTeamDescription,
  createInviteLink,
  shareInviteLink,
  activateInviteLink,
  sendFriendRequestToMember,
  reportName,
};
