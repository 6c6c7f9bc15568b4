import { Map, OrderedMap } from "immutable";
import type { FriendRecord, FriendRequestRecord } from "#core/data/friend-records.ts";
import { immutableReducer } from "#core/state/immutable-reducer.ts";
import type { RootState } from "#core/store/root-state.ts";
import { systemAppResumeStart } from "#core/system/system-actions.ts";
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

const initialState = Map<{
  /** What the server must be asked for again. */
  shouldFetch: { friends: boolean; requests: boolean };
  /** By user id, in the server's order. */
  entities: OrderedMap<number, FriendRecord>;
  /** The link of an earlier run, until the server has sent a new one. */
  oldInviteLink: string | undefined;
  inviteLink: string | undefined;
  requestsCount: number;
  /** By request id, in the server's order. */
  requests: OrderedMap<number, FriendRequestRecord>;
  initializationStatus: "INITIALIZING" | "READY" | "ERROR";
  /** Whose invite link the player has followed, being friends already. */
  createFriendRequestErrors: { alreadyFriendsFriendId?: number };
}>({
  shouldFetch: { friends: true, requests: true },
  entities: OrderedMap(),
  oldInviteLink: undefined,
  inviteLink: undefined,
  requestsCount: 0,
  requests: OrderedMap(),
  initializationStatus: "INITIALIZING",
  createFriendRequestErrors: {},
});

export const selectFriends = (state: RootState) => state.get("friends").get("entities");

type FriendsState = typeof initialState;

const setResponseStatus =
  (responseStatus: FriendRequestRecord["responseStatus"]) =>
  (state: FriendsState, { friendRequestId: id }: { friendRequestId: number }) => {
    const request = state.get("requests").get(id);
    if (!request) return state;
    return state.update("requests", (requests) => requests.set(id, { ...request, responseStatus }));
  };

/** The player has answered it. */
const removeRequest = (state: FriendsState, { friendRequestId }: { friendRequestId: number }) =>
  state
    .update("requests", (requests) => requests.delete(friendRequestId))
    .update("requestsCount", (count) => Math.max(0, count - 1));

export const friendsReducer = immutableReducer(initialState, (on) => {
  on(systemAppResumeStart, (state) => state.set("shouldFetch", { friends: true, requests: true }));
  on(friendsReceive, (state, { friends }) =>
    state
      .set("entities", OrderedMap(friends.map((friend) => [friend.userId, friend])))
      .update("shouldFetch", (lists) => ({ ...lists, friends: false })),
  );
  on(friendRequestsReceive, (state, { friendRequests }) =>
    state
      .set("requests", OrderedMap(friendRequests.map((request) => [request.id, request])))
      .update("shouldFetch", (lists) => ({ ...lists, requests: false })),
  );
  on(friendRequestsCountReceive, (state, { friendRequestsCount: count }) =>
    state
      .set("requestsCount", count)
      .update("shouldFetch", (lists) => ({ ...lists, requests: lists.requests || count > 0 })),
  );
  on([friendRequestAcceptStart, friendRequestDeclineStart], setResponseStatus("LOADING"));
  on([friendRequestAcceptError, friendRequestDeclineError], setResponseStatus(undefined));
  on(friendRequestAcceptSenderReachedFriendLimitError, setResponseStatus("SENDER_REACHED_FRIEND_LIMIT"));
  on(friendRequestDeclineSuccess, removeRequest);
  on(friendRequestAcceptSuccess, (state, answer) => {
    const friend = state.get("requests").get(answer.friendRequestId)?.senderAsFriend;
    const answered = removeRequest(state, answer);
    return friend ? answered.update("entities", (friends) => friends.set(friend.userId, friend)) : answered;
  });
});
