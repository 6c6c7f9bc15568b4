import { createReducer } from "@reduxjs/toolkit";
import type { SettingsRecord } from "#core/data/settings-records.ts";
import type { RootState } from "#core/store/root-state.ts";

/** What the game server tunes; nothing until the start of the app has fetched it. */
export type SettingsState = SettingsRecord | null;

export const selectSettings = (state: RootState) => state.get("settings");

export const settingsReducer = createReducer<SettingsState>(null, () => {});
