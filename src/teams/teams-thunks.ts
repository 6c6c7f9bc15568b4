import { ApiClient } from "#core/api/api-client.ts";
import { isApiError } from "#core/api/request.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { fetchFriends } from "#friends/friends-lists-thunks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectCurrentUserTeamId } from "#profile/current-user-state.ts";
import { mapApiTeam } from "./team-records.ts";
import { TeamsSlice } from "./teams-state.ts";

const {
  teamReceive,
  teamMembersReceive,
  friendTeamInviteStart,
  friendTeamInviteSuccess,
  friendTeamInviteError,
  suitableTeamsFetchStart,
  suitableTeamsReceive,
  suitableTeamsFetchError,
} = TeamsSlice.actions;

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

/** Loads the player's own team, if there is one. */
const fetchCurrent = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const teamId = selectCurrentUserTeamId(getState());
  if (!teamId) return;
  try {
    const { team } = await ApiClient.fetchTeam(teamId);
    const factor = selectSystem(getState()).display?.imageFactor;
    dispatch(teamReceive({ team: mapApiTeam(team, factor) }));
  } catch {}
};

const fetchMembers =
  (teamId: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      const { teamMembers } = await ApiClient.fetchTeamMembers(teamId);
      dispatch(teamMembersReceive({ teamId, teamMembers }));
    } catch {}
  };

/** Asks somebody of the player's own team to become a friend. */
const sendFriendRequestToMember =
  (friendId: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const teamId = selectCurrentUserTeamId(getState());
    if (!teamId) return;
    dispatch(friendTeamInviteStart({ teamId, friendId }));
    try {
      await ApiClient.sendFriendRequestToMember(friendId);
      dispatch(friendTeamInviteSuccess({ teamId, friendId }));
    } catch (error) {
      switch (isApiError(error) && error.serverInfo.type) {
        case "friend_request_already_exists":
          dispatch(friendTeamInviteSuccess({ teamId, friendId }));
          return;
        case "already_friends":
          await dispatch(fetchFriends(true));
          break;
        case "current_user_reached_friend_limit":
          dispatch(UiActions.showPopup("invite-link-current-user-reached-friend-limit"));
      }
      dispatch(friendTeamInviteError({ teamId, friendId }));
    }
  };

export const TeamOperations = {
  fetchCurrent,
  fetchMembers,
  fetchSuitableTeamsOnce,
  sendFriendRequestToMember,
};
