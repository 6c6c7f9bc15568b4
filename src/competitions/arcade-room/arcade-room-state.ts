import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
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

export const selectSeenArcadeRoomIds = (state: RootState) => state.get("arcadeRoom").seenIds;

export const ArcadeRoomSlice = createSlice({
  name: "arcadeRoom",
  initialState,
  reducers: {
    pointsReceive({ points }, { payload }: PayloadAction<{ arcadeRoomId: number; arcadePoints: number }>) {
      points.set(payload.arcadeRoomId, payload.arcadePoints);
    },
    receiveRewardPool({ entities }, { payload }: PayloadAction<{ arcadeRoomId: number; credits: number }>) {
      const room = entities.get(payload.arcadeRoomId);
      if (room) room.rewardPoolCredits = payload.credits;
    },
    submissionsReceive(
      state,
      { payload: { submissions } }: PayloadAction<{ submissions: ArcadeSubmissionRecord[] }>,
    ) {
      const [newest] = submissions;
      if (newest) state.submissions.set(newest.arcadeRoomId, submissions);
    },
    setSeenIds({ seenIds }, { payload }: PayloadAction<{ arcadeRoomIds: readonly number[] }>) {
      seenIds.push(...payload.arcadeRoomIds.filter((id) => !seenIds.includes(id)));
    },
  },
});
