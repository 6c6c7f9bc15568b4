/*
 * Turns news about friends into a notice and fresh data. The notice goes out in any case, while
 * the lists are fetched only if an overlay with friends is open. `catchUp` takes the same path
 * without a particular event.
 */
import type { AppThunk } from "#core/store/root-state.ts";
import { doOverlaysContainFriends } from "#overlays/ui-selectors.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { friendAddedNotice, friendReactivatedNotice, friendRequestCreatedNotice } from "./friends-actions.ts";
import { fetchFriendRequestsCount, fetchFriends, fetchRequestsIfPossible } from "./friends-lists-thunks.ts";

/**
 * The keys are also the type of the events: a new event needs only its entry here.
 */
const notices = {
  friend_added: friendAddedNotice,
  friend_reactivated: friendReactivatedNotice,
  friend_request_created: friendRequestCreatedNotice,
};

export type FriendsEvent = keyof typeof notices;

/** The server has news. Who has the friends open sees them change. */
export const notifyUpdate =
  (event: FriendsEvent): AppThunk =>
  (dispatch) => {
    // A friend who comes back changes no request, so the count stays as it is.
    if (event !== "friend_reactivated") dispatch(fetchFriendRequestsCount());
    dispatch(notices[event]());
    dispatch(refreshIfSeen());
  };

const refreshIfSeen = (): AppThunk => (dispatch, getState) => {
  const state = getState();
  if (!doOverlaysContainFriends(state)) return;
  // Requests are fetched only for the active tab; the friends themselves for either tab.
  if (selectUi(state).get("navigationTab").friends === "active") dispatch(fetchRequestsIfPossible());
  dispatch(fetchFriends());
};

/** Somebody may have asked or accepted meanwhile. */
export const catchUp = (): AppThunk<Promise<void>> => async (dispatch) => {
  // Only the count is awaited: the lists may still be on their way when this resolves.
  dispatch(friendAddedNotice());
  dispatch(refreshIfSeen());
  await dispatch(fetchFriendRequestsCount());
};
