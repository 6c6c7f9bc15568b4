/** Who is friends with whom, and who would like to be. */
import type { friendsApi } from "#friends/friends-api.ts";
import type { ApiFriend } from "#friends/friends-records.ts";
import { type AnswerOf, type Call, type Operations, refuse } from "../operation.ts";
import { vipLevelOf } from "../shop/vip.ts";
import type { World } from "../world.ts";
import { findPerson, people } from "./people.ts";
import type { Player } from "./players.ts";

/** Stands with the receiver until it is answered, and then with the sender until the answer was seen. */
export interface FriendRequest {
  id: number;
  state: "pending" | "accepted";
  senderId: number;
  receiverId: number;
}

const FIRST_FRIENDS = 4;
/** Lucky Luca asks everybody, sooner or later. */
export const SOCIABLE_ID = 9007;
/** The people don't sit and wait for a request, nor for a friend who calls them. */
const ANSWER_MS = 4000;
const RETURN_MS = 20_000;

let requestCount = 0;
const newRequest = (senderId: number, receiverId: number, state: FriendRequest["state"]): FriendRequest => {
  requestCount += 1;
  return { id: requestCount, state, senderId, receiverId };
};

/** Nobody begins alone. */
export const firstFriends = () => ({
  friendIds: people.slice(0, FIRST_FRIENDS).map(({ id }) => id),
  friendRequests: [] as FriendRequest[],
  /** Friends who play again because the player has called them. */
  returnedIds: [] as number[],
  inviteTokens: [] as string[],
});

/** Each fourth of the people has not played for a while. */
const toFriend = (id: number, { returnedIds }: Player): ApiFriend => {
  const person = findPerson(id);
  const isAway = person && id % 4 === 0 && !returnedIds.includes(id);
  return { id, state: isAway ? "inactive" : "active", hasEmail: true };
};

export function friendsOf(player: Player) {
  const friends = player.friendIds.map((id) => toFriend(id, player));
  const inState = (wanted: ApiFriend["state"]) =>
    friends.filter(({ state }) => state === wanted).map(({ id }) => ({ userId: id }));
  return { active: inState("active"), inactive: inState("inactive") };
}

/** The VIP status says how many count. */
export function friendsInTimedBonusOf(player: Player) {
  const friends = friendsOf(player);
  const room = vipLevelOf(player).timedBonusMaxFriends;
  const activeFriends = friends.active.slice(0, room);
  return { activeFriends, inactiveFriends: friends.inactive.slice(0, room - activeFriends.length) };
}

const isFull = (player: Player | undefined, { settings }: World) =>
  player !== undefined && player.friendIds.length >= settings.application.friendLimit;

/** Both sides hear of it. The other one may be a player or one of the people. */
export function befriend(player: Player, otherId: number, world: World) {
  const other = world.players.withId(otherId);
  if (isFull(player, world)) refuse(422, "current_user_reached_friend_limit");
  if (isFull(other, world)) refuse(422, "sender_reached_friend_limit");
  addFriend(player, otherId, world);
  if (other) addFriend(other, player.user.id, world);
}

function addFriend(player: Player, friendId: number, { bonuses, news }: World) {
  if (!player.friendIds.includes(friendId)) player.friendIds.push(friendId);
  bonuses.recountTimedBonus(player);
  news.emit("NEWS", player, "friend_added", {});
}

/** Who is called back plays again. */
export function returnFriend(player: Player, friendId: number, { bonuses, news }: World) {
  player.returnedIds.push(friendId);
  bonuses.recountTimedBonus(player);
  news.emit("NEWS", player, "friend_reactivated", {});
}

/** The sender learns who has accepted. */
export const tellAccepted = (sender: Player | undefined, receiverId: number) =>
  sender?.friendRequests.push(newRequest(sender.user.id, receiverId, "accepted"));

/** Somebody would like to be the player's friend. */
export function askToBeFriends(senderId: number, player: Player, { news }: Pick<World, "news">) {
  player.friendRequests.push(newRequest(senderId, player.user.id, "pending"));
  news.emit("NEWS", player, "friend_request_created", {});
}

/** The next day of the people comes soon. It doesn't keep the server running. */
const later = (milliseconds: number, happen: () => void) => void setTimeout(happen, milliseconds).unref();

/** Who answers twice has answered. */
const requestOf = ({ player, params }: Call) =>
  player.friendRequests.find(({ id, state }) => state === "pending" && id === Number(params.requestId));

const drop = (player: Player, isDropped: (request: FriendRequest) => boolean) => {
  player.friendRequests = player.friendRequests.filter((request) => !isDropped(request));
};

export const friendOperations: Operations = {
  "GET v2/friends": ({ player, world }): AnswerOf<typeof friendsApi.fetchFriends> => ({
    friends: player.friendIds.map((id) => ({ ...toFriend(id, player), teamId: world.teams.of(id)?.id })),
  }),

  "DELETE v2/friends/:friendId"({ player, world, params }) {
    const friendId = Number(params.friendId);
    const part = (from: Player, id: number) => {
      from.friendIds = from.friendIds.filter((friend) => friend !== id);
      world.bonuses.recountTimedBonus(from);
    };
    part(player, friendId);
    const friend = world.players.withId(friendId);
    if (friend) part(friend, player.user.id);
  },

  "POST v2/friends/:friendId/poke"({ player, world, params }) {
    const friendId = Number(params.friendId);
    if (!player.friendIds.includes(friendId)) refuse(422, "not_friends");
    if (toFriend(friendId, player).state === "active") refuse(422, "user_not_inactive");
    later(RETURN_MS, () => returnFriend(player, friendId, world));
  },

  "GET v2/friend_requests": ({ player }): AnswerOf<typeof friendsApi.fetchFriendRequests> => ({
    friendRequests: player.friendRequests.map(({ senderId, ...request }) => ({
      ...request,
      senderAsFriend: senderId === player.user.id ? undefined : toFriend(senderId, player),
    })),
  }),

  "GET v2/friend_requests/count": ({ player }): AnswerOf<typeof friendsApi.fetchFriendRequestsCount> => ({
    friendRequestsCount: player.friendRequests.length,
  }),

  "POST v2/friend_requests/:requestId/accept"(call) {
    const { player, world } = call;
    const request = requestOf(call);
    if (!request) return;
    befriend(player, request.senderId, world);
    drop(player, ({ id }) => id === request.id);
    tellAccepted(world.players.withId(request.senderId), player.user.id);
  },

  "POST v2/friend_requests/:requestId/decline"(call) {
    const request = requestOf(call);
    drop(call.player, (each) => each === request);
  },

  "POST v2/friend_requests/acknowledge"({ player, body }) {
    const seen = body.friendRequestIds as number[];
    drop(player, ({ id, state }) => state === "accepted" && seen.includes(id));
  },

  /** To somebody in the same team. Half of the people accept after a moment, the others take their time. */
  "POST v2/friend_requests/teams"({ player, world, body }) {
    const receiverId = Number(body.id);
    const other = world.players.withId(receiverId);
    const team = world.teams.of(receiverId);
    if (!team || team.id !== player.user.teamId) refuse(422, "not_a_team_member");
    if (player.friendIds.includes(receiverId)) refuse(422, "already_friends");
    if (isFull(player, world)) refuse(422, "current_user_reached_friend_limit");
    if (other?.friendRequests.some(({ senderId }) => senderId === player.user.id)) {
      refuse(422, "friend_request_already_exists");
    }
    if (other) askToBeFriends(player.user.id, other, world);
    else if (receiverId % 2) {
      later(ANSWER_MS, () => {
        if (player.friendIds.includes(receiverId) || isFull(player, world)) return;
        tellAccepted(player, receiverId);
        befriend(player, receiverId, world);
      });
    }
  },
};
