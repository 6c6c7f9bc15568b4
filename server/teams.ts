/** The teams and who is in them. */
import type { teamsApi } from "#teams/teams-api.ts";
import { type AnswerOf, type Call, type Operations, refuse } from "./operation.ts";
import { findTeam, people, type Team } from "./people.ts";
import type { World } from "./world.ts";

const MISSION_POINTS = 1000;

/**
 * The fixed people of a team come from a module-wide list, while its players belong to a world, so
 * the two are filtered apart and each caller has to join them.
 */
const peopleIn = (team: Team) => people.filter(({ teamId }) => teamId === team.id);
const playersIn = (team: Team, { players }: World) =>
  players.all().filter(({ user }) => user.teamId === team.id);

export const memberCountOf = (team: Team, world: World) =>
  peopleIn(team).length + playersIn(team, world).length;

export const teamPictureUrls = ({ id }: Team, origin: string) => {
  // One drawing serves both sizes, since an SVG scales without loss. The path has to keep the form
  // that the pattern in teamPictureAt reads.
  const url = `${origin}/pictures/teams/${id}.svg`;
  return { avatar2xUrl: url, avatar4xUrl: url };
};

export async function teamPictureAt(pathname: string) {
  // A path of another form leaves the optional chain undefined, and Number turns that into NaN,
  // which equals no id.
  const team = findTeam(Number(/^\/pictures\/teams\/(\d+)\.svg$/.exec(pathname)?.[1]));
  // The drawing module is loaded only once a team has been found; without one, the empty result of
  // the lookup is passed on.
  return team && (await import("./avatar-pictures.tsx")).drawEmblem(team.emblem, team.hue);
}

const findTeamOf = ({ params }: Call) => findTeam(Number(params.teamId)) ?? refuse(404, "unknown_team");

export const teamOperations: Operations = {
  "GET v2/teams/:teamId"(call): AnswerOf<typeof teamsApi.fetchTeam> {
    const team = findTeamOf(call);
    const levels = peopleIn(team).map(({ levelId }) => levelId);
    // The history is worked out from the completed missions instead of being stored: 3 of them
    // give 7,500,000 credits, 5 started missions and an age of 21 days.
    const { id, name, levelId, missionCompletedCount, maxMemberCount, tierKey, rank } = team;
    return {
      team: {
        ...{ id, name, levelId, missionCompletedCount, maxMemberCount, tierKey, rank },
        ...teamPictureUrls(team, call.origin),
        rewardedCredits: 2_500_000 * missionCompletedCount,
        missionStartedCount: missionCompletedCount + 2,
        daysSinceCreation: 7 * missionCompletedCount,
        currentMemberCount: memberCountOf(team, call.world),
        minUserLevelId: Math.min(...levels),
        maxUserLevelId: Math.max(...levels),
        isPublic: true,
        suitable: true,
        missionPointsNeeded: MISSION_POINTS / 2,
        missionPointsRequired: MISSION_POINTS,
        currentMembershipRole: call.player.user.teamId === id ? "member" : undefined,
      },
    };
  },

  "GET v2/teams/:teamId/members"(call): AnswerOf<typeof teamsApi.fetchTeamMembers> {
    const team = findTeamOf(call);
    // The days since joining follow from the id, so they are the same at each request: user 20,001
    // joined 1 day ago, user 250 joined 50 days ago.
    const member = (userId: number, role: "admin" | "coadmin" | "member") => ({
      ...{ userId, role, daysSinceJoined: userId % 100, activityPercentage: 60, missionPoints: 0 },
    });
    return {
      teamMembers: [
        ...peopleIn(team).map(({ id, memberRole }) => member(id, memberRole)),
        ...playersIn(team, call.world).map(({ user }) => member(user.id, "member")),
      ],
    };
  },
};
