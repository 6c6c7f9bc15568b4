import { createAction } from "@reduxjs/toolkit";

/** The server doesn't let the player in any more. */
export const userBlocked = createAction("USER_BLOCKED");
/** What the refused login said of the player. */
export const userBlockedErrorReceive = createAction<{ errorData: { supportId?: string } }>(
  "USER_BLOCKED_ERROR_RECEIVE",
);

export const UserBlockActions = { userBlocked, userBlockedErrorReceive };
