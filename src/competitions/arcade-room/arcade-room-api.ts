import { path, sendRequest } from "#core/api/request.ts";
import { sendOnce } from "#core/api/send-until-heard.ts";
import { isList, isNumber, isRecordOf } from "#core/utils/shapes.ts";
import type { UserBalances } from "#profile/player-records.ts";
import {
  type ApiArcadeRoom,
  type ArcadeLeaderboardRecord,
  type ArcadeSubmissionRecord,
  LEADERBOARD_PAGE_SIZE,
} from "./arcade-room-records.ts";

export const arcadeRoomApi = {
  /** All that can be seen, from their announcement to the end of their results. */
  fetchArcadeRooms: () =>
    sendRequest("GET", path`v2/arcade_rooms`, {}, { arcadeRooms: isList<ApiArcadeRoom> }),
  /** All that the player has earned in the room, submitted or not. */
  fetchArcadeRoomUserPoints: (roomId: number) =>
    sendRequest("GET", path`v2/arcade_rooms/${roomId}/user_points`, {}, { arcadePoints: isNumber }),
  fetchArcadeRoomRewardPool: (roomId: number) =>
    sendRequest("GET", path`v2/arcade_rooms/${roomId}/reward_pool`, {}, { credits: isNumber }),
  /** The player's own, newest first. */
  fetchArcadeRoomUserSubmissions: (roomId: number) =>
    sendRequest(
      "GET",
      path`v2/arcade_rooms/${roomId}/user_submissions`,
      {},
      { submissions: isList<ArcadeSubmissionRecord> },
    ),
  /** Hands in all that the player hasn't submitted yet. */
  submitArcadePoints: (roomId: number) =>
    sendOnce(
      "POST",
      path`v2/arcade_rooms/${roomId}/user_submissions`,
      {},
      { submission: isRecordOf<ArcadeSubmissionRecord>, user: isRecordOf<UserBalances> },
    ),
  /** Once the room is ranked. */
  fetchArcadeRoomLeaderboard: (roomId: number, page: number) =>
    sendRequest(
      "GET",
      path`v2/arcade_rooms/${roomId}/leaderboard`,
      { page, pageSize: LEADERBOARD_PAGE_SIZE },
      { leaderboard: isRecordOf<ArcadeLeaderboardRecord> },
    ),
};
