import { news, type RealtimeReactions } from "#core/realtime/realtime-reactions.ts";
import type { AppDispatch } from "#core/store/root-state.ts";
import type { FriendsEvent } from "./notify-update-thunks.ts";

/** The lobby can do without the code of the friends. When that can't be had, the news waits for the next question. */
const notify = (event: FriendsEvent) => async (dispatch: AppDispatch) => {
  const code = await import("./friends-thunks.ts").catch(() => undefined);
  if (code) dispatch(code.FriendsThunks.notifyUpdate(event));
};

export const friendsReactions: RealtimeReactions = {
  friend_added: news("friends", notify("friend_added")),
  friend_reactivated: news("friends", notify("friend_reactivated")),
  friend_request_created: news("friends", notify("friend_request_created")),
};
