/** What the server knows of the player's friends, and when it is asked again. */
import { ApiClient } from "#core/api/api-client.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { AnswerOrder } from "#core/utils/answer-order.ts";
import { doOverlaysContainFriends } from "#overlays/ui-selectors.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { UserProfileThunks } from "#profile/user-profile-thunks.ts";
import {
  friendRequestsCountReceive,
  friendRequestsReceive,
  friendsInitializeError,
  friendsInitializeStart,
  friendsInitializeSuccess,
  friendsReceive,
} from "./friends-actions.ts";
import { mapApiFriend, mapApiFriendRequest } from "./friends-records.ts";
import { FriendsSelectors } from "./friends-selectors.ts";
import { refreshInviteLink } from "./invite-link-thunks.ts";

/** A list comes only with the names and faces of all who are on it. */
const fetchProfiles =
  (userIds: readonly number[]): AppThunk<Promise<unknown>> =>
  (dispatch) =>
    Promise.all(userIds.map((userId) => dispatch(UserProfileThunks.loadUserProfile(userId))));

const friendsAnswers = new AnswerOrder();
const requestsAnswers = new AnswerOrder();
const countAnswers = new AnswerOrder();

/** The player has changed them. What was asked for before is out of date, and asked for again. */
export const hearOfFriends = () => friendsAnswers.hear();
export const hearOfRequests = () => {
  requestsAnswers.hear();
  countAnswers.hear();
};

/** Loads the friends when something has changed among them. The known ones do until that works. */
export const fetchFriends =
  (force = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!force && !getState().get("friends").get("shouldFetch").friends) return;
    const takeAnswer = friendsAnswers.ask();
    try {
      const friends = (await ApiClient.fetchFriends()).friends.map(mapApiFriend);
      await dispatch(fetchProfiles(friends.map(({ userId }) => userId)));
      if (takeAnswer()) dispatch(friendsReceive({ friends }));
      else await dispatch(fetchFriends());
    } catch {}
  };

const fetchRequests = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (!getState().get("friends").get("shouldFetch").requests) return;
  const takeAnswer = requestsAnswers.ask();
  const friendRequests = (await ApiClient.fetchFriendRequests()).friendRequests.map(mapApiFriendRequest);
  await dispatch(
    fetchProfiles(
      friendRequests.map(({ senderAsFriend, receiverId }) => senderAsFriend?.userId ?? receiverId),
    ),
  );
  if (takeAnswer()) dispatch(friendRequestsReceive({ friendRequests }));
  else await dispatch(fetchRequests());
};

/** Those known already do until the next time. */
export const fetchRequestsIfPossible = (): AppThunk<Promise<void>> => (dispatch) =>
  dispatch(fetchRequests()).catch(() => {});

export const fetchFriendRequestsCount = (): AppThunk<Promise<void>> => async (dispatch) => {
  const takeAnswer = countAnswers.ask();
  try {
    const count = await ApiClient.fetchFriendRequestsCount();
    if (takeAnswer()) dispatch(friendRequestsCountReceive(count));
    else await dispatch(fetchFriendRequestsCount());
  } catch {}
};

export const fetchFriendRequestsCountAndFriendsIfNeeded = (): AppThunk<Promise<void>> => async (dispatch) => {
  await dispatch(fetchFriendRequestsCount());
  await dispatch(fetchRequestsIfPossible());
};

/** Without a word from the server, nobody is told that there are no friends. */
function areFriendsKnown(state: RootState) {
  const friends = state.get("friends");
  return !friends.get("shouldFetch").friends || !friends.get("entities").isEmpty();
}

const selectTab = (state: RootState) => selectUi(state).get("navigationTab").friends;

/** Each time the player opens the friends, or goes to another part of them. */
export const fetchCurrentTabData = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const state = getState();
  if (!doOverlaysContainFriends(state)) {
    dispatch(friendsInitializeSuccess());
    return;
  }
  const tab = selectTab(state);
  const loads = [dispatch(fetchFriends())];
  if (tab === "active") loads.push(dispatch(fetchRequests()));
  if (tab === "find" && !state.get("friends").get("inviteLink")) loads.push(dispatch(refreshInviteLink()));
  dispatch(friendsInitializeStart());
  const isThere = await Promise.all(loads).then(
    () => (tab === "find" ? FriendsSelectors.inviteLink(getState()) : areFriendsKnown(getState())),
    () => false,
  );
  // Another part of them has loads of its own.
  if (selectTab(getState()) !== tab) return;
  dispatch(isThere ? friendsInitializeSuccess() : friendsInitializeError());
};
