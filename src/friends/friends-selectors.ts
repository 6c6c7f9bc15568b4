import { createSelector } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import { selectFriends } from "./friends-state.ts";

const selectRequests = (state: RootState) => state.get("friends").get("requests");

export const FriendsSelectors = {
  friendIds: createSelector([selectFriends], (friends) => [...friends.keys()]),
  /** They wait for the player's answer. */
  pendingRequests: createSelector([selectRequests], (requests) =>
    requests.toList().filter(({ state }) => state === "pending"),
  ),
};
