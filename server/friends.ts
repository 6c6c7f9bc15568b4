/** Who is friends with whom, and who would like to be. */
import type { ApiFriend } from "#core/data/friend-records.ts";
import type { friendsApi } from "#friends/friends-api.ts";
import { type AnswerOf, type Call, type Operations, refuse } from "./operation.ts";
import { findPerson, people } from "./people.ts";
import type { Player } from "./players.ts";
import { vipLevelOf } from "./vip.ts";

/**
 * Kept in the list of the player who is asked, so the receiver isn't stored.
 */
export interface FriendRequest {
  id: number;
  /**
   * Becomes an entry in friendIds when the player accepts.
   */
  senderId: number;
}

/**
 * Used twice: as the number of friends at the beginning, and in toFriend as the divisor that makes
 * friends inactive. Changing it changes both.
 */
const FIRST_FRIENDS = 4;
/** Lucky Luca asks everybody. */
const SOCIABLE_ID = 9007;

/** Nobody begins alone. */
export const firstFriendsOf = (userId: number) => ({
  friendIds: people.slice(0, FIRST_FRIENDS).map(({ id }) => id),
  friendRequests: [{ id: 100 * userId, senderId: SOCIABLE_ID }] as FriendRequest[],
});

/** Each fourth has not played for a while. */
const toFriend = (id: number): ApiFriend => ({
  id,
  state: id % FIRST_FRIENDS === 0 ? "inactive" : "active",
  hasEmail: true,
  teamId: findPerson(id)?.teamId,
});

/**
 * Splits the friends by state and keeps their order: of 8, 9 and 10, only 8 is inactive.
 */
export function friendsOf({ friendIds }: Player) {
  const friends = friendIds.map(toFriend);
  const inState = (wanted: ApiFriend["state"]) =>
    friends.filter(({ state }) => state === wanted).map(({ id }) => ({ userId: id }));
  return { active: inState("active"), inactive: inState("inactive") };
}

/** The VIP status says how many count. */
export function friendsInTimedBonusOf(player: Player) {
  const friends = friendsOf(player);
  const room = vipLevelOf(player).timedBonusMaxFriends;
  const activeFriends = friends.active.slice(0, room);
  // Active friends come first, and inactive ones fill what is left. With room for 5, 3 active and
  // 4 inactive friends give 3 and 2. When the active ones take all the room, the slice is empty.
  return { activeFriends, inactiveFriends: friends.inactive.slice(0, room - activeFriends.length) };
}

/** Takes the request off the list. Who answers twice has answered. */
function takeRequest({ player, params }: Call) {
  const place = player.friendRequests.findIndex(({ id }) => id === Number(params.requestId));
  // The check for a negative place is needed, since splice(-1, 1) would take the last request
  // instead.
  return place < 0 ? undefined : player.friendRequests.splice(place, 1)[0];
}

export const friendOperations: Operations = {
  "GET v2/friends": ({ player }): AnswerOf<typeof friendsApi.fetchFriends> => ({
    friends: player.friendIds.map(toFriend),
  }),

  "GET v2/friend_requests": ({ player }): AnswerOf<typeof friendsApi.fetchFriendRequests> => ({
    friendRequests: player.friendRequests.map(({ id, senderId }) => ({
      ...{ id, state: "pending", receiverId: player.user.id },
      senderAsFriend: toFriend(senderId),
    })),
  }),

  "GET v2/friend_requests/count": ({ player }): AnswerOf<typeof friendsApi.fetchFriendRequestsCount> => ({
    friendRequestsCount: player.friendRequests.length,
  }),

  "POST v2/friend_requests/:requestId/accept"(call) {
    const request = takeRequest(call);
    // A second accept finds no request any more, so the sender isn't added twice.
    if (request) call.player.friendIds.push(request.senderId);
  },

  "POST v2/friend_requests/:requestId/decline": (call) => void takeRequest(call),

  /** To somebody in the same team. Those people take their time to answer. */
  "POST v2/friend_requests/teams"({ player, body }) {
    // A missing or unreadable id becomes NaN and is refused like a stranger's. A request that
    // passes the checks changes neither list.
    const person = findPerson(Number(body.id));
    if (!person || person.teamId !== player.user.teamId) refuse(422, "not_a_team_member");
    if (player.friendIds.includes(person.id)) refuse(422, "already_friends");
  },
};
