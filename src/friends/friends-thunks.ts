/** What players do with their friends, and with those who want to be. */
import { ApiClient } from "#core/api/api-client.ts";
import { isApiError } from "#core/api/request.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { UserCancelledError } from "#core/utils/user-cancelled-error.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import {
  alreadyFriendsAcknowledge,
  friendAddedNotice,
  friendPokeError,
  friendPokeFetchFriendsError,
  friendPokeStart,
  friendPokeSuccess,
  friendPokeUserCancelledError,
  friendRemove,
  friendRequestAcceptError,
  friendRequestAcceptSenderReachedFriendLimitError,
  friendRequestAcceptStart,
  friendRequestAcceptSuccess,
  friendRequestDeclineError,
  friendRequestDeclineStart,
  friendRequestDeclineSuccess,
  friendRequestsAcknowledgeSuccess,
} from "./friends-actions.ts";
import {
  fetchCurrentTabData,
  fetchFriendRequestsCount,
  fetchFriendRequestsCountAndFriendsIfNeeded,
  fetchFriends,
  hearOfFriends,
  hearOfRequests,
} from "./friends-lists-thunks.ts";
import type { FriendRecord } from "./friends-records.ts";
import { FriendsSelectors } from "./friends-selectors.ts";
import { followInviteLink, shareInviteLink } from "./invite-link-thunks.ts";
import { catchUp, notifyUpdate } from "./notify-update-thunks.ts";

/** A loader has taken the place of yes and no, wherever the request shows. */
const isBeingAnswered = (friendRequestId: number, state: RootState) =>
  state.get("friends").get("requests").get(friendRequestId)?.responseStatus === "LOADING";

const acceptFriendRequest =
  (friendRequestId: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (isBeingAnswered(friendRequestId, getState())) return;
    dispatch(friendRequestAcceptStart({ friendRequestId }));
    try {
      await ApiClient.acceptFriendRequest(friendRequestId);
      hearOfFriends();
      hearOfRequests();
      dispatch(friendRequestAcceptSuccess({ friendRequestId }));
    } catch (error) {
      const reason = isApiError(error) && error.serverInfo.type;
      const hasNoRoom = reason === "sender_reached_friend_limit";
      const refuse = hasNoRoom ? friendRequestAcceptSenderReachedFriendLimitError : friendRequestAcceptError;
      dispatch(refuse({ friendRequestId }));
      // Not every screen that offers the request tells of it in advance.
      if (reason === "current_user_reached_friend_limit")
        dispatch(UiActions.showPopup("invite-link-current-user-reached-friend-limit"));
    }
  };

const declineFriendRequest =
  (friendRequestId: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (isBeingAnswered(friendRequestId, getState())) return;
    dispatch(friendRequestDeclineStart({ friendRequestId }));
    try {
      await ApiClient.declineFriendRequest(friendRequestId);
      hearOfRequests();
      dispatch(friendRequestDeclineSuccess({ friendRequestId }));
    } catch {
      dispatch(friendRequestDeclineError({ friendRequestId }));
    }
  };

/** The player has seen who has accepted. What the server doesn't hear is told the next time. */
const acknowledge = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const friendRequestIds = FriendsSelectors.acceptedRequestIds(getState()).toArray();
  if (!friendRequestIds.length) return;
  try {
    await ApiClient.acknowledgeNewFriends(friendRequestIds);
    hearOfRequests();
    dispatch(friendRequestsAcknowledgeSuccess({ friendRequestIds }));
  } catch {}
};

/** Calls back a friend who hasn't played for a while. */
const poke =
  ({ userId: friendId }: FriendRecord): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(friendPokeStart({ friendId }));
    try {
      await ApiClient.pokeFriend(friendId);
      dispatch(friendPokeSuccess({ friendId }));
    } catch (error) {
      const reason = isApiError(error) && error.serverInfo.type;
      if (error instanceof UserCancelledError) {
        dispatch(friendPokeUserCancelledError({ friendId }));
      } else if (reason === "not_friends" || reason === "user_not_inactive") {
        dispatch(friendPokeFetchFriendsError({ friendId }));
        await dispatch(fetchCurrentTabData());
      } else {
        dispatch(friendPokeError({ friendId }));
      }
    }
  };

/** The friend goes at once, and is back as soon as the server can say that it didn't hear of it. */
const remove =
  (friendId: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(friendRemove({ friendId }));
    try {
      await ApiClient.removeFriend(friendId);
      hearOfFriends();
      // An answer may have brought the friend back meanwhile.
      dispatch(friendRemove({ friendId }));
    } catch {
      dispatch(friendAddedNotice());
      await dispatch(fetchFriends());
    }
  };

export const FriendsThunks = {
  fetch: fetchFriends,
  fetchCurrentTabData,
  fetchFriendRequestsCount,
  fetchFriendRequestsCountAndFriendsIfNeeded,
  notifyUpdate,
  catchUp,
  acceptFriendRequest,
  declineFriendRequest,
  acknowledge,
  acknowledgeAlreadyFriendsFriendRequest: alreadyFriendsAcknowledge,
  poke,
  remove,
  shareInviteLink,
  followInviteLink,
};
