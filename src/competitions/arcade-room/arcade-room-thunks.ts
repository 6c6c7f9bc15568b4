/** What players see of their arcade room. Without an answer it stays as it was known. */
import { ApiClient } from "#core/api/api-client.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { ArcadeRoomSlice } from "./arcade-room-state.ts";

const { pointsReceive, receiveRewardPool, submissionsReceive } = ArcadeRoomSlice.actions;

const fetchArcadeRoomUserPoints =
  (arcadeRoomId: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      const { arcadePoints } = await ApiClient.fetchArcadeRoomUserPoints(arcadeRoomId);
      dispatch(pointsReceive({ arcadeRoomId, arcadePoints }));
    } catch {}
  };

const fetchArcadeRoomRewardPool =
  (arcadeRoomId: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      const { credits } = await ApiClient.fetchArcadeRoomRewardPool(arcadeRoomId);
      dispatch(receiveRewardPool({ arcadeRoomId, credits }));
    } catch {}
  };

const fetchArcadeRoomUserSubmissions =
  (arcadeRoomId: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      dispatch(submissionsReceive(await ApiClient.fetchArcadeRoomUserSubmissions(arcadeRoomId)));
    } catch {}
  };

export const ArcadeRoomThunks = {
  fetchArcadeRoomUserPoints,
  fetchArcadeRoomRewardPool,
  fetchArcadeRoomUserSubmissions,
};
