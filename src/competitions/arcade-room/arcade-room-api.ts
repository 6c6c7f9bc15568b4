import { path, sendRequest } from "#core/api/request.ts";
import type { UserBalances } from "#core/data/player-records.ts";
import {
  type ApiArcadeRoom,
  type ArcadeLeaderboardRecord,
  type ArcadeSubmissionRecord,
  LEADERBOARD_PAGE_SIZE,
} from "./arcade-room-records.ts";

export const arcadeRoomApi = {
  /** All that can be seen, from their announcement to the end of their results. */
  fetchArcadeRooms: () => sendRequest<{ arcadeRooms: ApiArcadeRoom[] }>("GET", path`v2/arcade_rooms`),
  /** All that the player has earned in the room, submitted or not. */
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
  /** Hands in all that the player hasn't submitted yet. */
  submitArcadePoints: (roomId: number) =>
    sendRequest<{ submission: ArcadeSubmissionRecord; user: UserBalances }>(
      "POST",
      path`v2/arcade_rooms/${roomId}/user_submissions`,
    ),
  /** Once the room is ranked. */
  fetchArcadeRoomLeaderboard: (roomId: number, page: number) =>
    sendRequest<{ leaderboard: ArcadeLeaderboardRecord }>(
      "GET",
      path`v2/arcade_rooms/${roomId}/leaderboard`,
      { page, pageSize: LEADERBOARD_PAGE_SIZE },
    ),
};
