import { createAction } from "@reduxjs/toolkit";
import type { FriendRecord, FriendRequestRecord } from "#core/data/friend-records.ts";

export const friendsReceive = createAction<{ friends: readonly FriendRecord[] }>("FRIENDS_RECEIVE");
export const friendRequestsReceive = createAction<{ friendRequests: readonly FriendRequestRecord[] }>(
  "FRIENDS_REQUESTS_RECEIVE",
);
export const friendRequestsCountReceive = createAction<{ friendRequestsCount: number }>(
  "FRIENDS_REQUESTS_COUNT_RECEIVE",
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
