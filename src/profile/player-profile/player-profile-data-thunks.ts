import { ApiClient } from "#core/api/api-client.ts";
import { isApiError } from "#core/api/request.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { FriendsThunks } from "#friends/friends-thunks.ts";
import { GameListThunks } from "#lobby/state/game-list-thunks.ts";
import { TeamSelectors } from "#teams/team-selectors.ts";
import { selectMembersForTeam } from "#teams/teams-state.ts";
import { TeamOperations } from "#teams/teams-thunks.ts";
import { selectCurrentUserTeamId } from "../current-user-state.ts";
import { PlayerProfilesSlice } from "../player-profiles-state.ts";
import { mapApiPlayerProfile } from "../profile-records.ts";

/** "refused": the server shows this player to nobody. */
export type ProfileAnswer = "received" | "refused" | "failed";

/** Loads all that the profile of a player shows. It is there when the promise settles. */
export const fetchData =
  (userId: number): AppThunk<Promise<ProfileAnswer>> =>
  async (dispatch, getState) => {
    dispatch(FriendsThunks.fetch());
    dispatch(FriendsThunks.fetchFriendRequestsCountAndFriendsIfNeeded());
    if (!TeamSelectors.current(getState())) dispatch(TeamOperations.fetchCurrent());
    return dispatch(fetchProfile(userId));
  };

const fetchProfile =
  (userId: number): AppThunk<Promise<ProfileAnswer>> =>
  async (dispatch, getState) => {
    try {
      const answer = await ApiClient.fetchPlayerProfile(userId);
      const playerProfile = mapApiPlayerProfile(answer, selectSystem(getState()).display?.imageFactor);
      dispatch(fetchMembersOfSharedTeam(playerProfile.teamProfile?.teamId));
      // The wins show the games' pictures.
      const gameIds = playerProfile.biggestWins.map(({ gameId }) => gameId);
      await dispatch(GameListThunks.fetchGamesByIds({ gameIds }));
      dispatch(PlayerProfilesSlice.actions.playerProfileReceive({ playerProfile }));
      return "received";
    } catch (error) {
      return isApiError(error) && error.status === 404 ? "refused" : "failed";
    }
  };

/** With its members the team keeps whom the player has asked to become a friend. */
const fetchMembersOfSharedTeam =
  (teamId: number | undefined): AppThunk =>
  (dispatch, getState) => {
    const isShared = teamId !== undefined && teamId === selectCurrentUserTeamId(getState());
    if (isShared && !selectMembersForTeam(teamId)(getState())) {
      dispatch(TeamOperations.fetchMembers(teamId));
    }
  };
