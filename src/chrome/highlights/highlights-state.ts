import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";

export type HighlightType =
  | "LOBBY_GAME"
  | "LOBBY_PROFILE_ITEM"
  | "EDIT_USERNAME_BUTTON"
  | "PLAYER_PROFILE_AVATARS_TAB"
  | "HIGHROLLER_LOBBY_FILTER"
  | "HIGHROLLER_BUNDLE_SLOT"
  | "HIGHROLLER_BUNDLE_SLOT_LEVEL"
  | "UNLOCK_HIGHROLLER_BUNDLE_BUTTON";

/** Lifts one element out of the darkened screen and explains it. */
export interface HighlightRecord {
  type: HighlightType;
  settings?: {
    /** A tap outside the element ends the whole group of highlights. */
    isCloseableByOuterClick?: boolean;
    isShownAboveOverlay?: boolean;
  };
  /** Properties of the bubble. */
  data?: Record<string, unknown>;
}

export interface HighlightsState {
  current?: HighlightRecord;
  /** Next one first. */
  queue: HighlightRecord[];
}

const initialState: HighlightsState = { queue: [] };

export const selectCurrent = (state: RootState) => state.get("highlights").current;

export const HighlightsSlice = createSlice({
  name: "highlights",
  initialState,
  reducers: {
    show(state, { payload }: PayloadAction<HighlightRecord>) {
      if (state.current) state.queue.push(payload);
      else state.current = payload;
    },
  },
});
