import { path, sendRequest } from "#core/api/request.ts";
import type { ArcadeSubmissionRecord } from "./arcade-room-records.ts";

export const arcadeRoomApi = {
  /** What the player has gathered in the room and not submitted yet. */
  fetchArcadeRoomUserPoints: (roomId: number) =>
    sendRequest<{ arcadePoints: number }>("GET", path`v2/arcade_rooms/${roomId}/user_points`),
  fetchArcadeRoomRewardPool: (roomId: number) =>
    sendRequest<{ credits: number }>("GET", path`v2/arcade_rooms/${roomId}/reward_pool`),
  /** The player's own, newest first. */
  fetchArcadeRoomUserSubmissions: (roomId: number) =>
    sendRequest<{ submissions: ArcadeSubmissionRecord[] }>(
      "GET",
      path`v2/arcade_rooms/${roomId}/user_submissions`,
    ),
};
