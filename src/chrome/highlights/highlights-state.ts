import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import { GamePlayActions } from "#game/session/game-play-actions.ts";
import { highlightGameHide } from "#lobby/state/game-highlight-actions.ts";
import { overlayHide } from "#overlays/ui-actions.ts";
import type { OverlayType } from "#overlays/ui-records.ts";
import type { HighlightRecord, HighlightType } from "./highlights-records.ts";

/** The first one is current, the others follow it. */
export type HighlightsState = HighlightRecord[];

const initialState: HighlightsState = [];

/** Each tour leads the player through several elements. */
const TOURS: readonly (readonly HighlightType[])[] = [
  ["LOBBY_PROFILE_ITEM", "EDIT_USERNAME_BUTTON", "PLAYER_PROFILE_AVATARS_TAB"],
  [
    "HIGHROLLER_LOBBY_FILTER",
    "HIGHROLLER_WELCOME_BUNDLE",
    "UNLOCK_HIGHROLLER_BUNDLE_BUTTON",
    "HIGHROLLER_BUNDLE_SLOT",
    "HIGHROLLER_BUNDLE_SLOT_LEVEL",
  ],
];

/** They point at what is in an overlay. Once that has been left, the others needn't wait for them. */
const STOPS_IN_BUNDLE: readonly HighlightType[] = [
  "UNLOCK_HIGHROLLER_BUNDLE_BUTTON",
  "HIGHROLLER_BUNDLE_SLOT",
  "HIGHROLLER_BUNDLE_SLOT_LEVEL",
];
const STOPS_IN_PROFILE: readonly HighlightType[] = ["EDIT_USERNAME_BUTTON", "PLAYER_PROFILE_AVATARS_TAB"];
const BUNDLE_OVERLAYS: readonly OverlayType[] = ["highroller-bundle", "game-highroller-level-selection"];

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
    builder.addCase(overlayHide, (highlights, { payload }) => {
      if (BUNDLE_OVERLAYS.includes(payload.type)) return leaveBundle(highlights);
      const [current] = highlights;
      // Another player's profile may be closed before the tour has come to the own one.
      const isInProfile = current && STOPS_IN_PROFILE.includes(current.type);
      return isInProfile && payload.type === "player-profile"
        ? without(STOPS_IN_PROFILE, highlights)
        : highlights;
    });
    builder.addCase(GamePlayActions.enter, leaveBundle);
  },
});

const without = (types: readonly HighlightType[], highlights: HighlightsState) =>
  highlights.filter(({ type }) => !types.includes(type));

const leaveBundle = (highlights: HighlightsState) => without(STOPS_IN_BUNDLE, highlights);
