/** The teams and who is in them. Players and the people of this world play side by side. */
import { randomUUID } from "node:crypto";
import type { MemberRole } from "#profile/profile-records.ts";
import { people } from "../people/people.ts";
import type { createPlayers, Player } from "../people/players.ts";
import { crowd } from "./crowd.ts";
import { emblems, foundedTeams } from "./team-list.ts";

const DAY_MS = 86_400_000;
const HIGHEST_TEAM_LEVEL = 10;

/**
 * Belongs to one stay in one team: whoever comes back gets a new record with 0 points.
 */
export interface Member {
  userId: number;
  role: MemberRole;
  joinedAt: number;
  missionPoints: number;
}

/**
 * Missions and invitations hold on to this very object, and missions are found by comparing it.
 * Change a team in place and don't put a copy in its stead.
 */
export interface Team extends Omit<(typeof foundedTeams)[number], "id"> {
  id: number;
  description: string;
  foundedAt: number;
  /** Gathered towards the next level. */
  missionPoints: number;
  members: Member[];
}

/**
 * From 12 members at level 1 to 30 at level 10.
 */
export const maxMemberCountOf = (levelId: number) => 10 + 2 * levelId;
export const pointsForLevelAfter = (levelId: number) => 1000 * levelId;
export const nextLevelOf = ({ levelId }: Team) => (levelId < HIGHEST_TEAM_LEVEL ? levelId + 1 : undefined);

/**
 * Both sizes lead to the same picture.
 */
export const teamPictureUrls = (emblem: string, origin: string) => {
  const url = `${origin}/pictures/teams/${emblem}.webp`;
  return { avatar2xUrl: url, avatar4xUrl: url };
};

export async function teamPictureAt(pathname: string) {
  const emblem = /^\/pictures\/teams\/([a-z-]+)\.webp$/.exec(pathname)?.[1];
  // hasOwn keeps out names that every object inherits: "constructor" fits the pattern above but is
  // no emblem.
  const hue = emblem && Object.hasOwn(emblems, emblem) ? emblems[emblem] : undefined;
  return emblem && hue !== undefined
    ? (await import("../people/avatar-pictures.tsx")).drawEmblem(emblem, hue)
    : undefined;
}

/**
 * Days and points come from the id, so they are the same at each start: id 100 joined 11 days ago
 * and has 525 points.
 */
const foundingMembersOf = (teamId: number): Member[] =>
  [...people, ...crowd]
    .filter((person) => person.teamId === teamId)
    .map(({ id, memberRole }) => ({
      userId: id,
      role: memberRole,
      joinedAt: Date.now() - (1 + (id % 90)) * DAY_MS,
      missionPoints: (id % 17) * 35,
    }));

type Tell = (player: Player, event: string, payload: object) => void;

export function createTeams(players: ReturnType<typeof createPlayers>, tell: Tell) {
  let teams = foundedTeams.map((team): Team => {
    // At least 100 days, while founding members joined 90 days ago at the most, so nobody is there
    // before the team.
    const foundedAt = Date.now() - (100 + 7 * team.missionCompletedCount) * DAY_MS;
    const members = foundingMembersOf(team.id);
    return { ...team, description: "", foundedAt, missionPoints: 400 * team.levelId, members };
  });
  // Never goes down when a team ends, so no number is given twice. This needs the ids of the
  // founded teams to be no higher than their count.
  let foundedCount = teams.length;
  /** Which team a link leads to, and who has made it. */
  const invitations = new Map<string, { team: Team; inviterId: number }>();

  // The first match is enough, as add keeps a player from being in two teams.
  const of = (userId: number) => teams.find(({ members }) => members.some((each) => each.userId === userId));
  const memberOf = (team: Team, userId: number) => team.members.find((member) => member.userId === userId);

  /** The others are people of this world. */
  const playersIn = ({ members }: Team) => members.flatMap(({ userId }) => players.withId(userId) ?? []);

  /** Tells those of the team who are players, and whoever else is concerned. */
  function announce(team: Team, event: string, alsoTo?: Player) {
    const { id: teamId } = team;
    const listeners = playersIn(team);
    // The set sees to it that a player who is both a member and alsoTo is told once.
    for (const player of new Set(alsoTo ? [...listeners, alsoTo] : listeners))
      tell(player, event, { teamId });
  }

  /** When the admin goes, a co-admin leads the team, or whoever is there the longest. Without members it is over. */
  function remove(userId: number) {
    const team = of(userId);
    // Lets add call this for players without a team, too.
    if (!team) return;
    team.members = team.members.filter((member) => member.userId !== userId);
    const player = players.withId(userId);
    if (player) player.user.teamId = undefined;
    // Looked for after the member has gone, so nobody inherits from itself. add puts newcomers at
    // the end, which makes the order of the list matter here.
    const heir = team.members.find(({ role }) => role === "coadmin") ?? team.members[0];
    if (heir && !team.members.some(({ role }) => role === "admin")) heir.role = "admin";
    if (!heir) teams = teams.filter((each) => each !== team);
    // Comes last, so that whoever asks on hearing it gets the new state. The one who left is no
    // longer among the members and has to be named.
    announce(team, "team_member_state_changed", player);
  }

  /** The player leaves another team by that. */
  function add(team: Team, player: Player, role: MemberRole = "member") {
    const userId = player.user.id;
    // Has to come first: it also clears teamId, which is set again below.
    remove(userId);
    team.members.push({ userId, role, joinedAt: Date.now(), missionPoints: 0 });
    player.user.teamId = team.id;
    announce(team, "team_member_state_changed");
  }

  return {
    all: (): readonly Team[] => teams,
    /** By its number, or by the other one that profiles show. */
    withId: (id: number | string | null | undefined) =>
      teams.find((team) => `${team.id}` === `${id}` || `t${team.id}` === id),
    of,
    memberOf,
    playersIn,
    add,
    remove,
    announce,

    found(name: string, emblem: string, isPublic: boolean, founder: Player) {
      foundedCount += 1;
      const team: Team = {
        id: foundedCount,
        name,
        emblem,
        isPublic,
        levelId: 1,
        tierKey: undefined,
        description: "",
        foundedAt: Date.now(),
        missionCompletedCount: 0,
        missionPoints: 0,
        members: [],
      };
      // In the list before add announces the founder, so that the team can already be found by
      // then.
      teams.push(team);
      add(team, founder, "admin");
      return team;
    },

    /** Enough of them raise the team's level. */
    gainMissionPoints(team: Team, points: number) {
      team.missionPoints += points;
      // One gain may raise several levels. With 3200 points at level 1, 1000 go for level 2 and
      // 2000 for level 3, and 200 remain. The points must be taken off before the level rises,
      // since the price depends on it.
      while (nextLevelOf(team) && team.missionPoints >= pointsForLevelAfter(team.levelId)) {
        team.missionPoints -= pointsForLevelAfter(team.levelId);
        team.levelId += 1;
        announce(team, "team_level_upgraded");
      }
    },

    invite(team: Team, inviterId: number) {
      // Nothing takes an invitation out again, so one link serves for many players.
      const token = randomUUID().slice(0, 8);
      invitations.set(token, { team, inviterId });
      return token;
    },
    // A missing token becomes the text "undefined", which no invitation has.
    invitation: (token: unknown) => invitations.get(`${token}`),
  };
}
