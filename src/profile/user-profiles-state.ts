/*
 * Stores the faces of players by id, for lists to look up. Entries come from two sources, the
 * collected requests and a received player profile, and the latest to arrive replaces the earlier
 * one whole.
 */
import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import { PlayerProfilesSlice } from "./player-profiles-state.ts";
import type { UserProfileRecord } from "./profile-records.ts";

/** Names and faces of other players, by user id. */
export type UserProfilesState = Record<number, UserProfileRecord>;

const initialState: UserProfilesState = {};

/**
 * Returns a new selector on each call; the result is still stable, being the stored record itself.
 */
export const selectUserProfileById =
  (userId: number) =>
  (state: RootState): UserProfileRecord | undefined =>
    state.get("userProfiles")[userId];

export const UserProfilesSlice = createSlice({
  name: "userProfiles",
  initialState,
  reducers: {
    userProfilesReceive(profiles, { payload }: PayloadAction<{ userProfiles: UserProfileRecord[] }>) {
      for (const userProfile of payload.userProfiles) profiles[userProfile.userId] = userProfile;
    },
  },
  extraReducers: (builder) => {
    // The profile screen has asked for more, and more lately.
    builder.addCase(PlayerProfilesSlice.actions.playerProfileReceive, (profiles, { payload }) => {
      // The wider record is kept as it is, with birthday, country and place.
      const { userProfile } = payload.playerProfile;
      profiles[userProfile.userId] = userProfile;
    });
  },
});
