import { createAction } from "@reduxjs/toolkit";
import type { FriendRecord, FriendRequestRecord } from "./friends-records.ts";

/** What the player's tab of friends shows is on its way, is there, or can't be had. */
export const friendsInitializeStart = createAction("FRIENDS_INITIALIZE_START");
export const friendsInitializeSuccess = createAction("FRIENDS_INITIALIZE_SUCCESS");
export const friendsInitializeError = createAction("FRIENDS_INITIALIZE_ERROR");

export const friendsReceive = createAction<{ friends: readonly FriendRecord[] }>("FRIENDS_RECEIVE");
export const friendRequestsReceive = createAction<{ friendRequests: readonly FriendRequestRecord[] }>(
  "FRIENDS_REQUESTS_RECEIVE",
);
export const friendRequestsCountReceive = createAction<{ friendRequestsCount: number }>(
  "FRIENDS_REQUESTS_COUNT_RECEIVE",
);
/** The player has seen who has accepted. */
export const friendRequestsAcknowledgeSuccess = createAction<{ friendRequestIds: readonly number[] }>(
  "FRIENDS_REQUESTS_ACKNOWLEDGE_SUCCESS",
);

/** How far the player's answer to a request has come. */
const answerAction = (type: string) => createAction<{ friendRequestId: number }>(`FRIENDS_REQUEST_${type}`);
export const friendRequestAcceptStart = answerAction("ACCEPT_START");
export const friendRequestAcceptSuccess = answerAction("ACCEPT_SUCCESS");
export const friendRequestAcceptError = answerAction("ACCEPT_ERROR");
export const friendRequestAcceptSenderReachedFriendLimitError = answerAction(
  "ACCEPT_SENDER_REACHED_FRIEND_LIMIT_ERROR",
);
export const friendRequestDeclineStart = answerAction("DECLINE_START");
export const friendRequestDeclineSuccess = answerAction("DECLINE_SUCCESS");
export const friendRequestDeclineError = answerAction("DECLINE_ERROR");

const friendAction = (type: string) => createAction<{ friendId: number }>(`FRIENDS_${type}`);
/** The player calls a friend back who hasn't played for a while. */
export const friendPokeStart = friendAction("POKE_START");
export const friendPokeSuccess = friendAction("POKE_SUCCESS");
export const friendPokeUserCancelledError = friendAction("POKE_USER_CANCELLED_ERROR");
/** It isn't a friend any more, or one who plays again. */
export const friendPokeFetchFriendsError = friendAction("POKE_FETCH_FRIENDS_ERROR");
export const friendPokeError = friendAction("POKE_ERROR");
export const friendRemove = friendAction("REMOVE");

export const inviteLinkRestore = createAction<{ inviteLink: string }>("FRIENDS_INVITE_LINK_RESTORE");
export const inviteLinkReceive = createAction<{ inviteLink: string }>("FRIENDS_INVITE_LINK_RECEIVE");
/** The player has followed the invite link of a friend. */
export const alreadyFriendsError = friendAction("CREATE_FRIEND_REQUEST_ALREADY_FRIENDS_ERROR");
export const alreadyFriendsAcknowledge = createAction(
  "FRIENDS_CREATE_FRIEND_REQUEST_ALREADY_FRIENDS_ACKNOWLEDGE",
);

/** The server has told that the lists have changed. */
export const friendAddedNotice = createAction("FRIENDS_WEBSOCKET_FRIEND_ADDED");
export const friendReactivatedNotice = createAction("FRIENDS_WEBSOCKET_FRIEND_REACTIVATED");
export const friendRequestCreatedNotice = createAction("FRIENDS_WEBSOCKET_FRIEND_REQUEST_CREATED");
