import { createSlice } from "@reduxjs/toolkit";
import type { UiThemeRecord } from "#core/data/bonus-records.ts";
import type { RootState } from "#core/store/root-state.ts";

/** How the lobby is dressed up, at Christmas for example. */
export type UiThemeState = UiThemeRecord;

const initialState: UiThemeState = {};

export const selectLobbyBackgroundImageUrl = (state: RootState) =>
  state.get("uiTheme").lobbyBackgroundImageUrl;

export const UiThemeSlice = createSlice({ name: "uiTheme", initialState, reducers: {} });
