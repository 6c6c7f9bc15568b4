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

  /** The player knows now that these were accepted. */
  acknowledgeNewFriends: (friendRequestIds: readonly number[]) =>
    sendRequest("POST", path`v2/friend_requests/acknowledge`, { friendRequestIds }),

  pokeFriend: (friendId: number) => sendRequest("POST", path`v2/friends/${friendId}/poke`),

  removeFriend: (friendId: number) => sendRequest("DELETE", path`v2/friends/${friendId}`),

  createInviteLink: () => sendRequest<{ inviteLink: { branchUrl: string } }>("POST", path`v2/invite_links`),

  /** The token comes from a link, and can hold anything. */
  createFriendRequest: (inviteLinkToken: string) =>
    sendRequest("POST", path`v2/invite_links/${inviteLinkToken}/accept`),
};
