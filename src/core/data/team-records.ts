/** Team missions and the team league. */
import type { GameRecord } from "./game-records.ts";
import type { MemberRole, TeamProfileRecord } from "./profile-records.ts";

export type MissionGoalKey = "firstGoal" | "secondGoal" | "finalGoal";

export interface TeamMissionRecord extends Record<MissionGoalKey, TeamMissionGoalRecord> {
  id: number;
  teamId: number;
  /** Absent while the game is not known or not active. */
  game?: GameRecord;
  /** Credits that the team has won in the mission's game. */
  collectedAmount: number;
  /** The members were reminded to play. */
  summoned: boolean;
  secondsRemaining?: number | null;
  state: "created" | "started" | "completed" | "failed";
  endedSecondsAgo?: number | null;
}

export interface TeamMissionGoalRecord {
  amountRequired: number;
  creditReward: number;
  missionPoints: number;
}

export interface MissionContributorRecord {
  userId: number;
  role?: MemberRole | null;
  /** "active" while the contributor is a member of the team. */
  memberState: string;
  contributedCredits: number;
  contributedPercentage: number;
  position: number;
  missionPoints: number;
}

/** Where the player's team stands in the running season. */
export interface CurrentLeagueRecord {
  divisionId?: number | null;
  rank?: number | null;
  tierKey?: string | null;
  teamAvatarUrl?: string | null;
}

export interface LeagueSeasonRecord {
  name: string;
  startTime: string;
  endTime: string;
  state: "active" | "processing" | "finished";
  topDivisionId?: number | null;
  secondsRemaining: number;
}

export type RelegationType = "stay" | "relegation" | "promotion";

export interface LeagueSeasonResultRecord {
  nextSeasonStartsAt: string;
  secondsRemaining: number;
  currentTierKey: string;
  nextTierKey?: string | null;
  relegationType: RelegationType;
  /** The result came from a place that had become free. */
  lucky?: boolean;
}

export interface LeagueDivisionRecord {
  id: number;
  /** From the top rank down: how many ranks share a bonus, and how much each of them gets. */
  bonusConfiguration: { rankCount: number; credits: number }[];
  rankings: LeagueRankingRecord[];
}

export interface LeagueRankingRecord {
  rank: number;
  leaguePoints: number;
  currentMemberCount: number;
  maxMemberCount: number;
  result?: string | null;
  lucky?: boolean;
  teamProfile: TeamProfileRecord;
}

export interface LeagueTierRecord {
  tierKey: string;
  teamCount?: number | null;
  /** When a tier opens that has not been played yet. */
  startsAt?: string | null;
}
