import { createSlice } from "@reduxjs/toolkit";
import type { UserProfileRecord } from "#core/data/profile-records.ts";
import type { RootState } from "#core/store/root-state.ts";

/** Names and faces of other players, by user id. */
export type UserProfilesState = Record<number, UserProfileRecord>;

const initialState: UserProfilesState = {};

export const selectUserProfileById =
  (userId: number) =>
  (state: RootState): UserProfileRecord | undefined =>
    state.get("userProfiles")[userId];

export const UserProfilesSlice = createSlice({ name: "userProfiles", initialState, reducers: {} });
