/*
 * Holds the lobby's current theme, empty at first, and gives out its background image.
 */
import { createReducer } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import { uiThemeReceive, uiThemeReset } from "./ui-theme-actions.ts";
import type { UiThemeRecord } from "./ui-theme-records.ts";

export type UiThemeState = UiThemeRecord;

const initialState: UiThemeState = {};

export const selectLobbyBackgroundImageUrl = (state: RootState) =>
  state.get("uiTheme").lobbyBackgroundImageUrl;

/**
 * Each case returns the whole next state, so nothing of an earlier theme is left over.
 */
export const uiThemeReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(uiThemeReceive, (_, { payload }) => payload.uiTheme)
    .addCase(uiThemeReset, () => initialState);
});
