/*
 * Carries the push service's two events into the store: the unread count goes to the inbox's
 * state, an opened message to the thunk that follows it.
 */
import { handlePushResponse } from "#chrome/inbound/push-response-thunks.ts";
import { InboxSlice } from "#chrome/inbox/inbox-state.ts";
import type { Wire } from "#core/store/root-state.ts";
import { PushService } from "./push-service.ts";

export const wirePush: Wire = (dispatch) => {
  PushService.on("INBOX_BADGE_UPDATE", (badgeCount) =>
    dispatch(InboxSlice.actions.badgeUpdate({ badgeCount })),
  );
  PushService.on("XTREME_PUSH_RESPONSE_RECEIVED", (response) => dispatch(handlePushResponse(response)));
};
