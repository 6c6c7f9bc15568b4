import { Map, OrderedMap } from "immutable";
import type { FriendRecord, FriendRequestRecord } from "#core/data/friend-records.ts";
import { immutableReducer } from "#core/state/immutable-reducer.ts";
import type { RootState } from "#core/store/root-state.ts";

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

export const friendsReducer = immutableReducer(initialState);
