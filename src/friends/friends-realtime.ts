import { LINE_RESTORED, type RealtimeReactions } from "#core/realtime/realtime-reactions.ts";
import type { AppDispatch } from "#core/store/root-state.ts";
import type { FriendsEvent } from "./notify-update-thunks.ts";

/** The lobby can do without the code of the friends. When that can't be had, the news waits for the next question. */
const notify = (event: FriendsEvent) => async (dispatch: AppDispatch) => {
  const code = await import("./friends-thunks.ts").catch(() => undefined);
  if (code) dispatch(code.FriendsThunks.notifyUpdate(event));
};

export const friendsReactions: RealtimeReactions = {
  /** Somebody may have asked meanwhile. That there are other friends the timed bonus tells. */
  [LINE_RESTORED]: notify("friend_request_created"),
  friend_added: notify("friend_added"),
  friend_reactivated: notify("friend_reactivated"),
  friend_request_created: notify("friend_request_created"),
};
