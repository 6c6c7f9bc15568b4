import { path, sendRequest } from "#core/api/request.ts";
import type { ApiFriend, ApiFriendRequest } from "#core/data/friend-records.ts";

export const friendsApi = {
  fetchFriends: () => sendRequest<{ friends: ApiFriend[] }>("GET", path`v2/friends`),

  /** Those that wait for the player's answer, and those of the player that were accepted. */
  fetchFriendRequests: () =>
    sendRequest<{ friendRequests: ApiFriendRequest[] }>("GET", path`v2/friend_requests`),

  fetchFriendRequestsCount: () =>
    sendRequest<{ friendRequestsCount: number }>("GET", path`v2/friend_requests/count`),

  acceptFriendRequest: (friendRequestId: number) =>
    sendRequest("POST", path`v2/friend_requests/${friendRequestId}/accept`),

  declineFriendRequest: (friendRequestId: number) =>
    sendRequest("POST", path`v2/friend_requests/${friendRequestId}/decline`),
};
