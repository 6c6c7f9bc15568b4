/** What is asked of the game server about teams. */
import { changeVisibility, updateTeamDescription } from "./create/edit-team-thunks.ts";
import { reportName } from "./create/team-name-thunks.ts";
import {
  catchUpWithTeam,
  fetchCurrent,
  fetchMembers,
  fetchSuitableTeams,
  fetchSuitableTeamsOnce,
  fetchTeam,
} from "./fetch-teams-thunks.ts";
import { activateInviteLink, createInviteLink, shareInviteLink } from "./join/team-invitation-thunks.ts";
import { sendFriendRequestToMember } from "./overview/members/team-member-thunks.ts";

/**
 * Callers dispatch what these return, as in dispatch(TeamOperations.fetch(9)). Two thunks get
 * shorter names here, fetchTeam as fetch and catchUpWithTeam as catchUp; the others keep their
 * own, so renaming one of those changes the key for its callers too.
 */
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
