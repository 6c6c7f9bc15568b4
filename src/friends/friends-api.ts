import { path, sendRequest } from "#core/api/request.ts";
import { sendOnce, sendUntilHeard } from "#core/api/send-until-heard.ts";
import { isList, isNumber, isRecordOf } from "#core/utils/shapes.ts";
import type { ApiFriend, ApiFriendRequest } from "./friends-records.ts";

export const friendsApi = {
  fetchFriends: () => sendRequest("GET", path`v2/friends`, {}, { friends: isList<ApiFriend> }),

  /** Those that wait for the player's answer, and those of the player that were accepted. */
  fetchFriendRequests: () =>
    sendRequest("GET", path`v2/friend_requests`, {}, { friendRequests: isList<ApiFriendRequest> }),

  fetchFriendRequestsCount: () =>
    sendRequest("GET", path`v2/friend_requests/count`, {}, { friendRequestsCount: isNumber }),

  acceptFriendRequest: (friendRequestId: number) =>
    sendUntilHeard("POST", path`v2/friend_requests/${friendRequestId}/accept`),

  declineFriendRequest: (friendRequestId: number) =>
    sendUntilHeard("POST", path`v2/friend_requests/${friendRequestId}/decline`),

  /** The player knows now that these were accepted. */
  acknowledgeNewFriends: (friendRequestIds: readonly number[]) =>
    sendUntilHeard("POST", path`v2/friend_requests/acknowledge`, { friendRequestIds }),

  pokeFriend: (friendId: number) => sendUntilHeard("POST", path`v2/friends/${friendId}/poke`),

  removeFriend: (friendId: number) => sendUntilHeard("DELETE", path`v2/friends/${friendId}`),

  createInviteLink: () =>
    sendUntilHeard("POST", path`v2/invite_links`, {}, { inviteLink: isRecordOf<{ branchUrl: string }> }),

  /** The token comes from a link, and can hold anything. */
  createFriendRequest: (inviteLinkToken: string) =>
    sendOnce("POST", path`v2/invite_links/${inviteLinkToken}/accept`),
};
