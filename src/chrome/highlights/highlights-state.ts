import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import { highlightGameHide } from "#lobby/state/game-highlight-actions.ts";
import type { HighlightRecord, HighlightType } from "./highlights-records.ts";

/** The first one is current, the others follow it. */
export type HighlightsState = HighlightRecord[];

const initialState: HighlightsState = [];

/** Each tour leads the player through several elements. */
const TOURS: readonly (readonly HighlightType[])[] = [
  ["LOBBY_PROFILE_ITEM", "EDIT_USERNAME_BUTTON", "PLAYER_PROFILE_AVATARS_TAB"],
  [
    "HIGHROLLER_LOBBY_FILTER",
    "HIGHROLLER_BUNDLE_SLOT",
    "HIGHROLLER_BUNDLE_SLOT_LEVEL",
    "UNLOCK_HIGHROLLER_BUNDLE_BUTTON",
  ],
];

export const selectCurrent = (state: RootState) => state.get("highlights").at(0);

export const HighlightsSlice = createSlice({
  name: "highlights",
  initialState,
  reducers: {
    /** One that waits already keeps its turn, and tells what is new. */
    show(highlights, { payload }: PayloadAction<HighlightRecord>) {
      const place = highlights.findIndex(({ type }) => type === payload.type);
      if (place < 0) highlights.push(payload);
      else highlights[place] = payload;
    },
    hideCurrent(highlights) {
      highlights.shift();
    },
    /** Ends the current one and the rest of its tour. */
    hideGroup([current, ...others]) {
      const tour = TOURS.find((types) => current && types.includes(current.type));
      return others.filter(({ type }) => !tour?.includes(type));
    },
  },
  extraReducers: (builder) => {
    builder.addCase(highlightGameHide, (highlights) =>
      highlights.filter(({ type }) => type !== "LOBBY_GAME"),
    );
  },
});
