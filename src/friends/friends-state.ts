/*
 * Keeps the player's friends, friend requests and invite link in one immutable map, changed by the
 * actions that the thunks and the server's notices send. Notices and app resumes just mark a list
 * as stale in shouldFetch; a received list then replaces the old one whole and clears its own
 * mark. Answers and pokes first set a status on a single entry, which success or failure settles,
 * or which goes together with the entry. The helpers above the reducer return functions of state
 * and payload, so they can be registered as handlers directly or called inside others.
 */
import { Map, OrderedMap } from "immutable";
import { bonusReceive } from "#bonuses/bonus-actions.ts";
import { immutableReducer } from "#core/state/immutable-reducer.ts";
import type { RootState } from "#core/store/root-state.ts";
import { systemAppResumeStart } from "#core/system/system-actions.ts";
import {
  alreadyFriendsAcknowledge,
  alreadyFriendsError,
  friendAddedNotice,
  friendPokeError,
  friendPokeFetchFriendsError,
  friendPokeStart,
  friendPokeSuccess,
  friendPokeUserCancelledError,
  friendReactivatedNotice,
  friendRemove,
  friendRequestAcceptError,
  friendRequestAcceptSenderReachedFriendLimitError,
  friendRequestAcceptStart,
  friendRequestAcceptSuccess,
  friendRequestCreatedNotice,
  friendRequestDeclineError,
  friendRequestDeclineStart,
  friendRequestDeclineSuccess,
  friendRequestsAcknowledgeSuccess,
  friendRequestsCountReceive,
  friendRequestsReceive,
  friendsInitializeError,
  friendsInitializeStart,
  friendsInitializeSuccess,
  friendsReceive,
  inviteLinkReceive,
  inviteLinkRestore,
} from "./friends-actions.ts";
import type { FriendRecord, FriendRequestRecord } from "./friends-records.ts";

const initialState = Map<{
  /** What the server must be asked for again. */
  shouldFetch: { friends: boolean; requests: boolean };
  /** By user id, in the server's order. */
  entities: OrderedMap<number, FriendRecord>;
  /** The link of an earlier run, until the server has sent a new one. */
  oldInviteLink: string | undefined;
  inviteLink: string | undefined;
  /**
   * Comes from a request of its own and is lowered when requests are answered or acknowledged, so
   * it can differ from the size of requests.
   */
  requestsCount: number;
  /** By request id, in the server's order. */
  requests: OrderedMap<number, FriendRequestRecord>;
  /** Of what the tab of friends shows. */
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
    // An answer can arrive after a newer list has dropped the request. The same state object is
    // returned then, so nothing is put back and nobody is told of a change.
    const request = state.get("requests").get(id);
    if (!request) return state;
    return state.update("requests", (requests) => requests.set(id, { ...request, responseStatus }));
  };

const setPokeStatus =
  (pokeStatus: FriendRecord["pokeStatus"]) =>
  (state: FriendsState, { friendId }: { friendId: number }) => {
    // Without this check, spreading a missing friend would store an entry that has a pokeStatus
    // and nothing else.
    const friend = state.get("entities").get(friendId);
    return friend
      ? state.update("entities", (friends) => friends.set(friendId, { ...friend, pokeStatus }))
      : state;
  };

/** The player has answered them, or seen the answers of others. */
const removeRequests = (state: FriendsState, ids: readonly number[]) =>
  state
    .update("requests", (requests) => requests.deleteAll(ids))
    .update("requestsCount", (count) => Math.max(0, count - ids.length));

/**
 * Merges into the marks, so the other list keeps its own: { friends: false } on two true marks
 * leaves requests true.
 */
const flag = (changes: { friends?: boolean; requests?: boolean }) => (state: FriendsState) =>
  state.update("shouldFetch", (flags) => ({ ...flags, ...changes }));
const flagFriends = flag({ friends: true });
const flagRequests = flag({ requests: true });
const flagBoth = flag({ friends: true, requests: true });

export const friendsReducer = immutableReducer(initialState, (on) => {
  on(friendsInitializeStart, (state) => state.set("initializationStatus", "INITIALIZING"));
  on(friendsInitializeSuccess, (state) => state.set("initializationStatus", "READY"));
  on(friendsInitializeError, (state) => state.set("initializationStatus", "ERROR"));

  on([systemAppResumeStart, friendAddedNotice], flagBoth);
  on(friendReactivatedNotice, flagFriends);
  on(friendRequestCreatedNotice, flagRequests);
  // The timed bonus names the friends: another number of them is news.
  on(bonusReceive, (state, { bonus }) => {
    // Active and inactive friends are counted together: 3 in the bonus against 2 known ones marks
    // the list as stale, 2 against 2 doesn't, even if one friend has been exchanged for another.
    if (bonus.type !== "timed" || state.get("shouldFetch").friends) return state;
    const count = bonus.activeFriends.length + bonus.inactiveFriends.length;
    return count === state.get("entities").size ? state : flagFriends(state);
  });

  // Friends that the answer lacks disappear, and a pokeStatus set here is lost unless the new
  // record has one. That is how a failed poke becomes possible again.
  on(friendsReceive, (state, { friends }) =>
    flag({ friends: false })(state).set(
      "entities",
      OrderedMap(friends.map((friend) => [friend.userId, friend])),
    ),
  );
  on(friendRequestsReceive, (state, { friendRequests }) =>
    flag({ requests: false })(state).set(
      "requests",
      OrderedMap(friendRequests.map((request) => [request.id, request])),
    ),
  );
  // A count above zero marks the requests as stale even if the number is the known one, because
  // the requests behind it may be others.
  on(friendRequestsCountReceive, (state, { friendRequestsCount: count }) =>
    (count > 0 ? flagRequests(state) : state).set("requestsCount", count),
  );

  // Accepting and declining share this status, and both thunks check it first, so a request can't
  // be declined while it's being accepted.
  on([friendRequestAcceptStart, friendRequestDeclineStart], setResponseStatus("LOADING"));
  on([friendRequestAcceptError, friendRequestDeclineError], setResponseStatus(undefined));
  on(friendRequestAcceptSenderReachedFriendLimitError, setResponseStatus("SENDER_REACHED_FRIEND_LIMIT"));
  on(friendRequestDeclineSuccess, (state, { friendRequestId }) => removeRequests(state, [friendRequestId]));
  // The friend is read before the request goes, as removal takes senderAsFriend along. A new
  // friend lands at the end of the order until the next list arrives.
  on(friendRequestAcceptSuccess, (state, { friendRequestId }) => {
    const friend = state.get("requests").get(friendRequestId)?.senderAsFriend;
    const answered = removeRequests(state, [friendRequestId]);
    return friend ? answered.update("entities", (friends) => friends.set(friend.userId, friend)) : answered;
  });
  // The ids come from the list and the count from another answer, so 2 ids may meet a count of 1;
  // that leaves 0, not -1.
  on(friendRequestsAcknowledgeSuccess, (state, { friendRequestIds }) =>
    removeRequests(state, friendRequestIds),
  );

  on(friendPokeStart, setPokeStatus("LOADING"));
  on(friendPokeSuccess, setPokeStatus("POKED"));
  on(friendPokeUserCancelledError, setPokeStatus(undefined));
  on(friendPokeFetchFriendsError, (state, friend) => flagFriends(setPokeStatus(undefined)(state, friend)));
  // The next visit lets the player try again.
  on(friendPokeError, (state, friend) => flagFriends(setPokeStatus("ERROR")(state, friend)));
  // The thunk sends this before and after its request; deleting an id that's already gone changes
  // nothing.
  on(friendRemove, (state, { friendId }) => state.update("entities", (friends) => friends.delete(friendId)));

  // Stored apart from inviteLink, so a restored link can't overwrite one that the server has sent.
  on(inviteLinkRestore, (state, { inviteLink }) => state.set("oldInviteLink", inviteLink));
  on(inviteLinkReceive, (state, { inviteLink }) => state.set("inviteLink", inviteLink));
  on(alreadyFriendsError, (state, { friendId }) =>
    state.set("createFriendRequestErrors", { alreadyFriendsFriendId: friendId }),
  );
  on(alreadyFriendsAcknowledge, (state) => state.set("createFriendRequestErrors", {}));
});
