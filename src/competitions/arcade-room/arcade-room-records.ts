/** Rooms in which players compete for points in one game. */
import { type ApiImage, chooseImage } from "#core/api/api-images.ts";
import type { DisplayFactor } from "#core/system/system-records.ts";
import type { CountdownName } from "#core/time/countdown-registry.ts";
import { type Complete, pluck } from "#core/utils/app-utils.ts";
import { isOneOf } from "#core/utils/shapes.ts";

/** Announced, running, closed, ranked, gone. */
export const ARCADE_ROOM_PHASES = ["PUBLISHED", "STARTED", "PROCESSING", "FINALISED", "RETIRED"] as const;
export type ArcadeRoomPhase = (typeof ARCADE_ROOM_PHASES)[number];

export const isArcadeRoomPhase = isOneOf(...ARCADE_ROOM_PHASES);

/** Players collect points in one game and submit them for a place on the leaderboard. */
export interface ArcadeRoomRecord {
  id: number;
  gameId: number;
  state: ArcadeRoomPhase;
  startsAt: string;
  endsAt: string;
  /** Until then its results can be seen. */
  retiresAt: string;
  rewardPoolCredits?: number;
  submissionTicketCost: number;
  /** How many of the top submissions win a bonus. */
  awardedSubmissionCount: number;
  skyscraperImageUrl?: string | null;
  isSubmitting?: boolean;
}

export interface ApiArcadeRoom
  extends Omit<ArcadeRoomRecord, "skyscraperImageUrl" | "isSubmitting">,
    ApiImage<"skyscraperImage"> {}

export const mapApiArcadeRoom = (
  room: ApiArcadeRoom,
  factor?: DisplayFactor,
): Complete<Omit<ArcadeRoomRecord, "isSubmitting">> => ({
  ...pluck(room, [
    "id",
    "gameId",
    "state",
    "startsAt",
    "endsAt",
    "retiresAt",
    "rewardPoolCredits",
    "submissionTicketCost",
    "awardedSubmissionCount",
  ]),
  skyscraperImageUrl: chooseImage(room, "skyscraperImage", factor),
});

/** Counts down to the end of the room's phase. */
export const getCountdownKey = ({ id }: Pick<ArcadeRoomRecord, "id">): CountdownName => `ARCADE_ROOM_${id}`;

/** Points that the player has handed in together. */
export interface ArcadeSubmissionRecord {
  id: number;
  arcadeRoomId: number;
  arcadePoints: number;
  /** Once the room is ranked. */
  rank?: number;
}

export const FIRST_LEADERBOARD_PAGE = 1;
export const LEADERBOARD_PAGE_SIZE = 20;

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
