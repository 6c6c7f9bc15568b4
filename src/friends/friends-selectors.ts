/*
 * Derives what the friends' views show from the friends, the requests and the settings. Small
 * readers pick parts of the state, and the memoized selectors build on them and on each other:
 * requests are split by state, and the accepted ones are then matched with the friends.
 * hasNotifications joins three of these results, so it agrees with what the boxes draw.
 */
import { createSelector } from "@reduxjs/toolkit";
import { selectSettings } from "#core/settings/settings-state.ts";
import type { RootState } from "#core/store/root-state.ts";
import { selectFriends } from "./friends-state.ts";

const selectRequests = (state: RootState) => state.get("friends").get("requests");
/**
 * Compared with the number of all friends, inactive ones too: with a limit of 50, 30 active and 20
 * inactive friends fill the list.
 */
const selectFriendLimit = (state: RootState) => selectSettings(state).application.friendLimit;
const selectAlreadyFriendsFriendId = (state: RootState) =>
  state.get("friends").get("createFriendRequestErrors").alreadyFriendsFriendId;

/** They wait for the player's answer. */
const pendingRequests = createSelector([selectRequests], (requests) =>
  requests.toList().filter(({ state }) => state === "pending"),
);
/** The player's own, until the player has seen that they were accepted. */
const acceptedRequests = createSelector([selectRequests], (requests) =>
  requests.toList().filter(({ state }) => state === "accepted"),
);

/**
 * The player sent these requests, so the new friend is the receiver.
 */
const acceptedRequestFriends = createSelector([acceptedRequests, selectFriends], (requests, friends) =>
  requests.flatMap(({ receiverId }) => {
    // An accepted request can be known before the friend is. It is left out until the friends are
    // loaded: of receivers 4 and 9 with only 4 loaded, one friend comes out, though
    // acceptedRequestIds holds both requests.
    const friend = friends.get(receiverId);
    return friend ? [friend] : [];
  }),
);
/** Whose invite link the player has followed, being friends already. */
const alreadyFriendsFriendRequestFriend = createSelector(
  [selectFriends, selectAlreadyFriendsFriendId],
  (friends, friendId) => (friendId === undefined ? undefined : friends.get(friendId)),
);

/**
 * The filtered lists are new objects each time they are built. createSelector returns the same one
 * while its inputs are unchanged, which spares components needless drawing.
 */
export const FriendsSelectors = {
  friendLimit: selectFriendLimit,
  active: createSelector([selectFriends], (friends) =>
    friends.toList().filter(({ state }) => state === "active"),
  ),
  inactive: createSelector([selectFriends], (friends) =>
    friends.toList().filter(({ state }) => state === "inactive"),
  ),
  friendIds: createSelector([selectFriends], (friends) => [...friends.keys()]),
  /** Those without a team are together under no id. */
  friendsByTeamId: createSelector([selectFriends], (friends) =>
    friends.toList().groupBy(({ teamId }) => teamId ?? undefined),
  ),
  reachedFriendLimit: createSelector(
    [selectFriends, selectFriendLimit],
    (friends, friendLimit) => friends.size >= friendLimit,
  ),

  pendingRequests,
  pendingRequestUserIds: createSelector([pendingRequests], (requests) =>
    requests.flatMap(({ senderAsFriend }) => (senderAsFriend ? [senderAsFriend.userId] : [])),
  ),
  acceptedRequestIds: createSelector([acceptedRequests], (requests) => requests.map(({ id }) => id)),
  acceptedRequestFriends,
  alreadyFriendsFriendRequestFriend,
  /** There is something to tell above the lists. */
  hasNotifications: (state: RootState) =>
    Boolean(alreadyFriendsFriendRequestFriend(state)) ||
    pendingRequests(state).size > 0 ||
    acceptedRequestFriends(state).size > 0,

  // The old link serves until a new one is there; with neither the result is undefined, and
  // callers must allow for that.
  inviteLink: (state: RootState) => {
    const friends = state.get("friends");
    return friends.get("inviteLink") ?? friends.get("oldInviteLink");
  },
};
