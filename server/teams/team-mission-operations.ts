/** What players ask of the server about their team's mission. */
import { isOneOf } from "#core/utils/shapes.ts";
import type { teamMissionApi } from "#teams/missions/team-mission-api.ts";
import { type ApiTeamMission, MISSION_GOALS, type MissionGoalKey } from "#teams/team-contest-records.ts";
import { grantSession } from "../lobby/game-sessions.ts";
import { findGame } from "../lobby/games.ts";
import { type AnswerOf, type Call, type Operations, refuse } from "../operation.ts";
import { collectedIn, goalOf, type Mission, rankingOf } from "./team-missions.ts";

export function toMissionAnswer(mission: Mission): ApiTeamMission {
  const { id, team, gameId, state, endingAt, isSummoned } = mission;
  // Rounded up, and negative once the end has passed. With 1.5 seconds to go it is 2; 1.5 seconds
  // after the end it is -1, which the answer turns into 1 second ago. A started mission whose time
  // is up shows 0.
  const secondsUntilEnd = Math.ceil((endingAt - Date.now()) / 1000);
  return {
    id,
    teamId: team.id,
    gameId,
    state,
    summoned: isSummoned,
    collectedAmount: collectedIn(mission),
    secondsRemaining: state === "started" ? Math.max(0, secondsUntilEnd) : undefined,
    endedSecondsAgo: state === "completed" || state === "failed" ? -secondsUntilEnd : undefined,
    firstGoal: goalOf(mission, "firstGoal"),
    secondGoal: goalOf(mission, "secondGoal"),
    finalGoal: goalOf(mission, "finalGoal"),
  };
}

/**
 * Whether somebody is still in the team is looked up at each request, not kept with the ranking.
 * Who has left keeps the place and is only marked as such. Without a goal, rankingOf is asked for
 * the mission as a whole.
 */
function toContributors(mission: Mission, { world }: Call, goal?: MissionGoalKey) {
  return rankingOf(mission, goal).map((place) => ({
    ...place,
    memberState: world.teams.memberOf(mission.team, place.userId) ? "active" : "left",
  }));
}

/**
 * The team comes from the player and not from the path, so the routes that use this answer for the
 * player's own team whatever teamId they are called with.
 */
const ownTeamOf = ({ world, player }: Call) =>
  world.teams.of(player.user.id) ?? refuse(422, "not_a_team_member");

/** For the team, and for those who have worked for it before they left. */
function findMission({ world, player, params }: Call) {
  // An id that isn't a number becomes NaN. An unknown mission and one of a foreign team end in the
  // same 404, so the answer doesn't tell them apart.
  const mission = world.teamMissions.withId(Number(params.missionId));
  const { id } = player.user;
  const isOfPlayer = mission && (mission.wins.has(id) || world.teams.memberOf(mission.team, id));
  return isOfPlayer ? mission : refuse(404);
}

/**
 * Narrows the text from the path to a MissionGoalKey, which toContributors needs; another word is
 * refused with 404.
 */
const isGoal = isOneOf(...MISSION_GOALS);

export const teamMissionOperations: Operations = {
  "GET v2/missions/last": (call): AnswerOf<typeof teamMissionApi.fetchLastTeamMission> => ({
    mission: toMissionAnswer(call.world.teamMissions.lastOf(ownTeamOf(call))),
  }),

  "GET v2/teams/:teamId/missions/current": (
    call,
  ): AnswerOf<typeof teamMissionApi.fetchCurrentTeamMission> => ({
    mission: toMissionAnswer(call.world.teamMissions.currentOf(ownTeamOf(call))),
  }),

  "GET v2/teams/:teamId/missions/current/contributors": (
    call,
  ): AnswerOf<typeof teamMissionApi.fetchCurrentTeamMissionContributors> => ({
    missionContributors: toContributors(call.world.teamMissions.lastOf(ownTeamOf(call)), call),
  }),

  "GET v2/missions/:missionId": (call): AnswerOf<typeof teamMissionApi.fetchMissionById> => ({
    mission: toMissionAnswer(findMission(call)),
  }),

  "GET v2/missions/:missionId/contributors/:goalKey"(
    call,
  ): AnswerOf<typeof teamMissionApi.fetchTeamMissionContributorsByGoalKey> {
    const { goalKey } = call.params;
    return {
      missionContributors: toContributors(findMission(call), call, isGoal(goalKey) ? goalKey : refuse(404)),
    };
  },

  /** Also when the mission has ended since the player saw it: the game can be played all the same. */
  "POST v2/missions/:missionId/game_session": (call) =>
    findMission(call).gameId === findGame(call).id ? grantSession(call) : refuse(404),

  "POST v2/missions/:missionId/summon"(call) {
    const mission = findMission(call);
    // Since findMission also lets in those who have left but won for the mission, the role has to
    // be looked up anew. For them it is undefined, and they are refused like plain members. The
    // check must stay ahead of the change to the mission, which toMissionAnswer then shows to the
    // whole team.
    const role = call.world.teams.memberOf(mission.team, call.player.user.id)?.role;
    if (role !== "admin" && role !== "coadmin") refuse(403, "forbidden");
    mission.isSummoned = true;
  },
};
