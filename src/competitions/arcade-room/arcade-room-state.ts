import { createSlice } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import type {
  ArcadeLeaderboardRecord,
  ArcadeRoomRecord,
  ArcadeSubmissionRecord,
} from "./arcade-room-records.ts";

/** All but `seenIds` by room id. */
export interface ArcadeRoomState {
  entities: Map<number, ArcadeRoomRecord>;
  /** Points that the player may submit. */
  points: Map<number, number>;
  /** The player's own, newest first. */
  submissions: Map<number, ArcadeSubmissionRecord[]>;
  leaderboards: Map<number, ArcadeLeaderboardRecord>;
  isEnrichmentDataLoading: Map<number, boolean>;
  isLeaderboardLoading: Map<number, boolean>;
  seenIds: number[];
}

const initialState: ArcadeRoomState = {
  entities: new Map(),
  points: new Map(),
  submissions: new Map(),
  leaderboards: new Map(),
  isEnrichmentDataLoading: new Map(),
  isLeaderboardLoading: new Map(),
  seenIds: [],
};

export const selectArcadeRoomById = (id?: number) => (state: RootState) =>
  id === undefined ? undefined : state.get("arcadeRoom").entities.get(id);

export const ArcadeRoomSlice = createSlice({ name: "arcadeRoom", initialState, reducers: {} });
