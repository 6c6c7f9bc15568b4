/*
 * Keeps the last received profile of each player in the store under the user id, where
 * usePlayerProfile finds it by selector.
 */
import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import type { PlayerProfileRecord } from "./profile-records.ts";

/** What the profile screen shows of a player, by user id. */
export type PlayerProfilesState = Record<number, PlayerProfileRecord>;

const initialState: PlayerProfilesState = {};

export const selectPlayerProfiles = (state: RootState) => state.get("playerProfiles");
/**
 * Gives undefined for a player not yet received. The record is handed out as stored, so its
 * identity changes only when a new one comes in.
 */
export const selectPlayerProfileById =
  (userId: number) =>
  (state: RootState): PlayerProfileRecord | undefined =>
    selectPlayerProfiles(state)[userId];

export const PlayerProfilesSlice = createSlice({
  name: "playerProfiles",
  initialState,
  reducers: {
    playerProfileReceive(profiles, { payload }: PayloadAction<{ playerProfile: PlayerProfileRecord }>) {
      // Replaces the whole record without merging, so a field missing from the new profile is
      // gone.
      profiles[payload.playerProfile.userProfile.userId] = payload.playerProfile;
    },
  },
});
