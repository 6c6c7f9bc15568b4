/** Team missions and the team league. */
import { type ApiImage, chooseImage } from "#core/api/api-images.ts";
import { calculateSecondsUntil } from "#core/api/server-clock.ts";
import type { DisplayFactor } from "#core/system/system-records.ts";
import { type Complete, pluck } from "#core/utils/app-utils.ts";
import type { GameRecord } from "#lobby/state/game-records.ts";
import {
  type ApiTeamProfile,
  type MemberRole,
  mapApiTeamProfile,
  type TeamProfileRecord,
} from "#profile/profile-records.ts";

/** In the order in which a team reaches them. */
export const MISSION_GOALS = ["firstGoal", "secondGoal", "finalGoal"] as const;
export type MissionGoalKey = (typeof MISSION_GOALS)[number];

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

/** From the lowest to the highest. */
export const TIER_NAMES = [
  "novice",
  "apprentice",
  "challenger",
  "master",
  "champion",
  "hero",
  "elite",
] as const;
export type TierName = (typeof TIER_NAMES)[number];

/** A tier's key holds its name and the number of its part: "master_2". */
export const getTierName = (tierKey: string) => TIER_NAMES.find((name) => tierKey.startsWith(name));
/** Nothing for the highest tier, which has one part only. */
export const getTierDivider = (tierKey: string) => Number(tierKey.split("_")[1]) || undefined;

/** The league's rungs from the top down. Each tier below "elite" has two, the first one the higher. */
export const TEAM_LEAGUE_TIER_ORDER = [...TIER_NAMES]
  .reverse()
  .flatMap((tier) => (tier === "elite" ? tier : [1, 2].map((divider) => `${tier}_${divider}`)));

/** Where teams begin, and where those stand that play no league. */
export const lowestTierkey = "novice_2";

/** What a medal shows. */
export const readTierKey = (tierKey: string | null | undefined) => {
  const key = tierKey || lowestTierkey;
  return { tierName: getTierName(key), divider: getTierDivider(key) };
};

export type RelegationType = "stay" | "relegation" | "promotion";

export interface LeagueSeasonResultRecord {
  nextSeasonStartsAt: string;
  secondsRemaining: number;
  /** Absent for a player whose team has played no league. */
  currentTierKey?: string | null;
  nextTierKey?: string | null;
  relegationType: RelegationType;
  /** The result came from a place that had become free. */
  lucky?: boolean;
}

export interface LeagueDivisionRecord {
  id: number;
  /** From the top rank down: how many ranks share a bonus, and how much each of them gets. */
  bonusConfiguration: { rankCount: number; credits: number }[];
  /** From the top rank down, too. */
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

export interface ApiTeamMission extends Omit<TeamMissionRecord, "game"> {
  gameId: number;
}

export const mapApiTeamMission = (
  mission: ApiTeamMission,
  game?: GameRecord,
): Complete<TeamMissionRecord> => ({
  ...pluck(mission, [
    "id",
    "teamId",
    "collectedAmount",
    "summoned",
    "secondsRemaining",
    "state",
    "endedSecondsAgo",
  ]),
  game,
  firstGoal: mapGoal(mission.firstGoal),
  secondGoal: mapGoal(mission.secondGoal),
  finalGoal: mapGoal(mission.finalGoal),
});

const mapGoal = (goal: TeamMissionGoalRecord): TeamMissionGoalRecord =>
  pluck(goal, ["amountRequired", "creditReward", "missionPoints"]);

export const mapApiTeamMissionContributor = (
  contributor: MissionContributorRecord,
): Complete<MissionContributorRecord> =>
  pluck(contributor, [
    "userId",
    "role",
    "memberState",
    "contributedCredits",
    "contributedPercentage",
    "position",
    "missionPoints",
  ]);

export type ApiCurrentLeague = Omit<CurrentLeagueRecord, "teamAvatarUrl"> & ApiImage<"teamAvatar">;

export const mapApiCurrentLeague = (
  league: ApiCurrentLeague,
  factor?: DisplayFactor,
): Complete<CurrentLeagueRecord> => ({
  ...pluck(league, ["divisionId", "rank", "tierKey"]),
  teamAvatarUrl: chooseImage(league, "teamAvatar", factor),
});

export type ApiLeagueSeason = Omit<LeagueSeasonRecord, "secondsRemaining">;

export const mapApiLeagueSeason = (season: ApiLeagueSeason): Complete<LeagueSeasonRecord> => ({
  ...pluck(season, ["name", "startTime", "endTime", "state", "topDivisionId"]),
  secondsRemaining: calculateSecondsUntil(season.endTime, true),
});

export type ApiLeagueSeasonResult = Omit<LeagueSeasonResultRecord, "secondsRemaining" | "relegationType">;

export const mapApiLeagueSeasonResult = (
  result: ApiLeagueSeasonResult,
): Complete<LeagueSeasonResultRecord> => ({
  ...pluck(result, ["nextSeasonStartsAt", "currentTierKey", "nextTierKey", "lucky"]),
  secondsRemaining: calculateSecondsUntil(result.nextSeasonStartsAt, true),
  relegationType: getRelegationType(result.nextTierKey, result.currentTierKey),
});

/** The higher the rung, the higher the number. The first part of a tier stands above the second. */
const heightOf = (tierKey: string) =>
  100 * TIER_NAMES.findIndex((name) => tierKey.startsWith(name)) - (getTierDivider(tierKey) ?? 0);

export const getRelegationType = (
  nextTierKey: string | null | undefined,
  currentTierKey: string | null | undefined,
): RelegationType => {
  if ((nextTierKey || undefined) === (currentTierKey || undefined)) return "stay";
  return nextTierKey && heightOf(nextTierKey) > heightOf(currentTierKey ?? "") ? "promotion" : "relegation";
};

export type ApiLeagueDivision = Omit<LeagueDivisionRecord, "rankings">;
export type ApiLeagueRanking = Omit<LeagueRankingRecord, "teamProfile"> & { teamProfile: ApiTeamProfile };

export const mapApiLeagueDivision = (
  division: ApiLeagueDivision,
  rankings: readonly ApiLeagueRanking[],
  factor?: DisplayFactor,
): Complete<LeagueDivisionRecord> => ({
  ...pluck(division, ["id", "bonusConfiguration"]),
  rankings: rankings
    .map((ranking) => ({
      ...pluck(ranking, ["rank", "leaguePoints", "currentMemberCount", "maxMemberCount", "result", "lucky"]),
      teamProfile: mapApiTeamProfile(ranking.teamProfile, factor),
    }))
    .sort((one, other) => one.rank - other.rank),
});

export const mapApiLeagueTiers = (tiers: readonly LeagueTierRecord[]): Complete<LeagueTierRecord>[] =>
  tiers.map((tier) => pluck(tier, ["tierKey", "teamCount", "startsAt"]));
