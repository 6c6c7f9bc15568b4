/** Rooms in which players compete for points in one game. */
import type { CountdownName } from "#core/time/countdown-registry.ts";

export type ArcadeRoomPhase = "PUBLISHED" | "STARTED" | "PROCESSING" | "FINALISED" | "RETIRED";

/** Players collect points in one game and submit them for a place on the leaderboard. */
export interface ArcadeRoomRecord {
  id: number;
  gameId: number;
  state: ArcadeRoomPhase;
  startsAt: string;
  endsAt: string;
  rewardPoolCredits?: number;
  submissionTicketCost: number;
  /** How many of the top submissions win a bonus. */
  awardedSubmissionCount: number;
  skyscraperImageUrl?: string | null;
  isSubmitting?: boolean;
}

/** Counts down to the end of the room's phase. */
export const getCountdownKey = ({ id }: Pick<ArcadeRoomRecord, "id">): CountdownName => `ARCADE_ROOM_${id}`;

export interface ArcadeSubmissionRecord {
  id: number;
  arcadeRoomId: number;
  arcadePoints: number;
  rank?: number;
}

export interface ArcadeLeaderboardRecord {
  arcadeRoomId: number;
  leaderboardEntries: {
    id: number;
    userId: number;
    rank: number;
    arcadePoints: number;
    bonusCredits?: number;
  }[];
  submissionCount: number;
  /** The entries that the server holds; there may be more of them than here. */
  totalCount: number;
}
