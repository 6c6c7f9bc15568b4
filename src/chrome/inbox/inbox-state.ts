/*
 * Holds the number of unread messages, which an update replaces and doesn't add to: after 3 and
 * then 1 it is 1.
 */
import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";

/** The messages that the player has not read yet. */
export interface InboxState {
  badgeCount: number;
}

const initialState: InboxState = { badgeCount: 0 };

export const selectInboxBadgeCount = (state: RootState) => state.get("inbox").badgeCount;

export const InboxSlice = createSlice({
  name: "inbox",
  initialState,
  reducers: {
    badgeUpdate(inbox, { payload }: PayloadAction<InboxState>) {
      // Written to Immer's draft, so the previous state stays unchanged.
      inbox.badgeCount = payload.badgeCount;
    },
  },
});
