import { createSlice } from "@reduxjs/toolkit";
import type { UserAvatarRecord } from "#core/data/profile-records.ts";
import type { RootState } from "#core/store/root-state.ts";

/** The avatars that the player owns or may choose from. */
export interface AvatarsState {
  entities: Map<number, UserAvatarRecord>;
  seenAvatarDropIds: number[];
}

const initialState: AvatarsState = { entities: new Map(), seenAvatarDropIds: [] };

export const selectSeenAvatarDropIds = (state: RootState) => state.get("avatars").seenAvatarDropIds;

export const AvatarsSlice = createSlice({ name: "avatars", initialState, reducers: {} });
