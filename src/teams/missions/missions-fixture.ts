/** A team at work on its mission, as the state holds it; for tests and the gallery. */
import type { BonusRecord } from "#bonuses/bonus-records.ts";
import type { RootState } from "#core/store/root-state.ts";
import type { GameRecord } from "#lobby/state/game-records.ts";
import { gameOf } from "#lobby/state/lobby-fixture.ts";
import type { MemberRole } from "#profile/profile-records.ts";
import { withPlayer } from "#ui-kit/player-fixture.ts";
import {
  MISSION_GOALS,
  type MissionContributorRecord,
  type TeamMissionRecord,
} from "../team-contest-records.ts";
import { mapApiTeam, mapApiTeamMember } from "../team-records.ts";
import { memberOf, teamOf } from "../teams-fixture.ts";

/**
 * missionOf, bonusOf and withTeamAtWork share this id, so that a mission, a bonus and the team in
 * the state belong together unless a caller overrides teamId.
 */
export const TEAM_ID = 5;
/**
 * A bonus made with another missionId finds no mission in the state, as withTeamAtWork stores one
 * mission at most.
 */
export const MISSION_ID = 8;

/**
 * Rewards are counted per goal: the three of missionOf add up to 35,000,000 credits and 2560
 * mission points.
 */
const goalOf = (amountRequired: number, creditReward: number, missionPoints: number) => ({
  amountRequired,
  creditReward,
  missionPoints,
});

/** The goals lie at 20, 50 and 100 millions. */
export const missionOf = (more: Partial<TeamMissionRecord> = {}): TeamMissionRecord => ({
  id: MISSION_ID,
  teamId: TEAM_ID,
  game: gameOf(2),
  state: "started",
  collectedAmount: 12_500_000,
  summoned: false,
  secondsRemaining: 5000,
  firstGoal: goalOf(20_000_000, 5_000_000, 640),
  secondGoal: goalOf(50_000_000, 10_000_000, 640),
  finalGoal: goalOf(100_000_000, 20_000_000, 1280),
  ...more,
});

/** From the most credits to the least, in percent of all. */
export const rankingOf = (
  ...shares: [userId: number, contributedPercentage: number, memberState?: string][]
): MissionContributorRecord[] =>
  shares.map(([userId, contributedPercentage, memberState = "active"], place) => ({
    userId,
    role: "member",
    memberState,
    contributedPercentage,
    contributedCredits: 125_000 * contributedPercentage,
    position: place + 1,
    missionPoints: 90 - 5 * place,
  }));

/**
 * Without a mission the state holds a team that has none yet, and contributors given alone are
 * dropped.
 */
interface Work {
  mission?: TeamMissionRecord;
  contributors?: readonly MissionContributorRecord[];
  /** The player, who is number 1, has it. */
  role?: MemberRole;
  /**
   * As many members are made, with ids from 1 up. Set maxMemberCount to the same number for a team
   * without a free place.
   */
  memberCount?: number;
  maxMemberCount?: number;
}

/** The player is member 1 of the team. */
export const withTeamAtWork =
  ({ mission, contributors, role = "member", memberCount = 9, maxMemberCount = 20 }: Work) =>
  (state: RootState) => {
    // Index 0 becomes member 1, the player, and gets the given role; from index 1 on they are
    // plain members. The default count of 9 gives the ids 1 to 9.
    const members = Array.from({ length: memberCount }, (_, index) =>
      memberOf(index + 1, index ? "member" : role),
    );
    // The counts are laid over those of teamOf, so that they agree with the members made above.
    const team = { ...teamOf(TEAM_ID), currentMemberCount: memberCount, maxMemberCount };
    // "current" and each goal get the very same array. As fetchMissionContributorsByGoal finds
    // something under its goal key, it returns without asking the server.
    const lists = Object.fromEntries(["current", ...MISSION_GOALS].map((goal) => [goal, contributors]));
    // withPlayer comes first and the slices are then laid over its result. The team maps and the
    // whole teamMission slice are replaced, while the game slice keeps its other games. Where
    // mission is undefined, new Map(undefined) makes an empty map, so no case of its own is
    // needed.
    return withPlayer({ id: 1, teamId: TEAM_ID, lastMissionId: mission?.id })(state)
      .update("teams", (teams) => ({
        ...teams,
        entities: new Map([[TEAM_ID, mapApiTeam({ ...team, currentMembershipRole: role })]]),
        membersByTeamId: new Map([[TEAM_ID, members.map(mapApiTeamMember)]]),
      }))
      .update("game", (games) => ({
        ...games,
        entities: mission?.game ? { ...games.entities, [mission.game.id]: mission.game } : games.entities,
      }))
      .set("teamMission", {
        entities: new Map(mission && [[mission.id, mission]]),
        contributors: new Map(mission && contributors && [[mission.id, lists]]),
        recentWins: [],
        isCurrentLost: false,
      });
  };

/** The player's part of the first goal. */
export const bonusOf = (more: Partial<BonusRecord<"team_mission">> = {}): BonusRecord<"team_mission"> => ({
  id: 1,
  type: "team_mission",
  claimState: "CLAIMABLE",
  credits: 1_375_000,
  missionId: MISSION_ID,
  teamId: TEAM_ID,
  goalKey: "firstGoal",
  missionPoints: 85,
  awardedSecondsAgo: 7200,
  position: 2,
  contributedPercentage: 27.5,
  ...more,
});

/** With the pictures that the development server has of it. */
export const picturedGame = (gameId: number, details: Partial<GameRecord> = {}) =>
  gameOf(gameId, {
    backgroundColor: "#2b4a10",
    loadingImageUrl: `/pictures/games/${gameId}/scene@2x.webp`,
    iconPortraitUrl: `/pictures/games/${gameId}/portrait@2x.webp`,
    iconSquareUrl: `/pictures/games/${gameId}/square@2x.webp`,
    ...details,
  });
