import { ApiClient } from "#core/api/api-client.ts";
import { isApiError } from "#core/api/request.ts";
import { mapApiFriend, mapApiFriendRequest } from "#core/data/friend-records.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { UserProfileThunks } from "#profile/user-profile-thunks.ts";
import {
  friendRequestAcceptError,
  friendRequestAcceptSenderReachedFriendLimitError,
  friendRequestAcceptStart,
  friendRequestAcceptSuccess,
  friendRequestDeclineError,
  friendRequestDeclineStart,
  friendRequestDeclineSuccess,
  friendRequestsCountReceive,
  friendRequestsReceive,
  friendsReceive,
} from "./friends-actions.ts";

/** A list comes only with the names and faces of all who are on it. */
const fetchProfiles =
  (userIds: readonly number[]): AppThunk<Promise<unknown>> =>
  (dispatch) =>
    Promise.all(userIds.map((userId) => dispatch(UserProfileThunks.fetchUserProfileIfNeeded(userId))));

/** Loads the friends when something has changed among them. The known ones do until that works. */
const fetch =
  (force = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!force && !getState().get("friends").get("shouldFetch").friends) return;
    try {
      const friends = (await ApiClient.fetchFriends()).friends.map(mapApiFriend);
      await dispatch(fetchProfiles(friends.map(({ userId }) => userId)));
      dispatch(friendsReceive({ friends }));
    } catch {}
  };

const fetchRequests = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (!getState().get("friends").get("shouldFetch").requests) return;
  const friendRequests = (await ApiClient.fetchFriendRequests()).friendRequests.map(mapApiFriendRequest);
  await dispatch(
    fetchProfiles(
      friendRequests.map(({ senderAsFriend, receiverId }) => senderAsFriend?.userId ?? receiverId),
    ),
  );
  dispatch(friendRequestsReceive({ friendRequests }));
};

const fetchFriendRequestsCount = (): AppThunk<Promise<void>> => async (dispatch) => {
  try {
    dispatch(friendRequestsCountReceive(await ApiClient.fetchFriendRequestsCount()));
  } catch {}
};

const fetchFriendRequestsCountAndFriendsIfNeeded = (): AppThunk<Promise<void>> => async (dispatch) => {
  await dispatch(fetchFriendRequestsCount());
  // Those known already do until the next time.
  await dispatch(fetchRequests()).catch(() => {});
};

const acceptFriendRequest =
  (friendRequestId: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(friendRequestAcceptStart({ friendRequestId }));
    try {
      await ApiClient.acceptFriendRequest(friendRequestId);
      dispatch(friendRequestAcceptSuccess({ friendRequestId }));
    } catch (error) {
      const hasNoRoom = isApiError(error) && error.serverInfo.type === "sender_reached_friend_limit";
      const refuse = hasNoRoom ? friendRequestAcceptSenderReachedFriendLimitError : friendRequestAcceptError;
      dispatch(refuse({ friendRequestId }));
    }
  };

const declineFriendRequest =
  (friendRequestId: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(friendRequestDeclineStart({ friendRequestId }));
    try {
      await ApiClient.declineFriendRequest(friendRequestId);
      dispatch(friendRequestDeclineSuccess({ friendRequestId }));
    } catch {
      dispatch(friendRequestDeclineError({ friendRequestId }));
    }
  };

export const FriendsThunks = {
  fetch,
  fetchFriendRequestsCount,
  fetchFriendRequestsCountAndFriendsIfNeeded,
  acceptFriendRequest,
  declineFriendRequest,
};
