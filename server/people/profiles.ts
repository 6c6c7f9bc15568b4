/** How players appear to each other, and what they tell of themselves. */
import type { profileApi } from "#profile/profile-api.ts";
import type { ApiTeamProfile, ApiUserProfile } from "#profile/profile-records.ts";
import { catalogue } from "../lobby/game-catalogue.ts";
import { type AnswerOf, type Call, type Operations, refuse } from "../operation.ts";
import { maxMemberCountOf, type Team, teamPictureUrls } from "../teams/teams.ts";
import { avatarUrls, type Face, faceOf } from "./avatars.ts";
import { betLimitsOf } from "./levels.ts";
import { findPerson, type Person } from "./people.ts";
import type { Player } from "./players.ts";

/**
 * Also the number of wins that `winsOf` makes up for a person, so none of those is cut off.
 */
const SHOWN_WINS = 3;
/**
 * Serves to count whole days from the opening. A person's birthday lies a week later for each step
 * of the id's last two digits: 9007 gives 7 * 7 = 49 days, which is 2023-06-22.
 */
const DAY_MS = 86_400_000;
/** The house opened on this day. */
const OPENED_AT = Date.parse("2023-05-04");

/** Names that would pass for the house's own people. */
const RESERVED_NAMES = /quillora|support|admin/i;

type PlayerProfile = AnswerOf<typeof profileApi.fetchPlayerProfile>;

const pictureOf = (origin: string, face: Face | undefined) =>
  face ? avatarUrls("image", origin, face) : undefined;

/**
 * The status is left out when the player keeps it private, even if the player asks for their own
 * profile here.
 */
const profileOfPlayer = (player: Player, origin: string): ApiUserProfile => ({
  userId: player.user.id,
  name: player.user.name,
  levelId: player.user.levelId,
  vipLevelKey: player.user.publicVipLevel ? player.user.vipLevelKey : undefined,
  avatar: pictureOf(origin, faceOf(player)),
});

/**
 * Doesn't look at `isBlocked`: the person has to come from `findVisiblePerson`.
 */
const profileOfPerson = (person: Person, origin: string): ApiUserProfile => ({
  userId: person.id,
  name: person.name,
  levelId: person.levelId,
  vipLevelKey: person.vipLevelKey,
  avatar: pictureOf(origin, person.face),
});

/**
 * Holds only what is the same for all members; `membershipOf` adds what concerns one of them.
 * Member count and rank are taken anew at each call.
 */
export const teamProfileOf = (team: Team, { world, origin }: Call): ApiTeamProfile => ({
  teamId: team.id,
  hashedTeamId: `t${team.id}`,
  name: team.name,
  levelId: team.levelId,
  currentMemberCount: team.members.length,
  maxMemberCount: maxMemberCountOf(team.levelId),
  missionCompletedCount: team.missionCompletedCount,
  tierKey: team.tierKey,
  rank: world.teamLeague.rankOf(team),
  ...teamPictureUrls(team.emblem, origin),
});

/** With what the member is there. */
function membershipOf(userId: number, call: Call): ApiTeamProfile | undefined {
  // Asks the teams as they stand now, not the `teamId` a person started with. Without a team, both
  // steps below yield undefined, and so does the whole.
  const team = call.world.teams.of(userId);
  const memberRole = team && call.world.teams.memberOf(team, userId)?.role;
  return team && { ...teamProfileOf(team, call), memberRole, daysSinceJoined: 30 };
}

/**
 * Takes a player's map as it is, since a map yields pairs of key and value. Sorting works on a
 * copy, so the map keeps its order. With fewer wins than are shown, all of them appear; with none,
 * the list is empty.
 */
const toWins = (wins: Iterable<[gameId: number, credits: number]>) =>
  [...wins]
    .sort(([, one], [, other]) => other - one)
    .slice(0, SHOWN_WINS)
    .map(([gameId, credits]) => ({ credits, gameProfile: { gameId } }));

/** The higher the level, the higher the bets; a beginner has won nothing worth a word. */
function winsOf({ id, levelId }: Person) {
  if (levelId < 5) return [];
  const { maxBet } = betLimitsOf(levelId, 0);
  // The games follow from the id, so a person shows the same wins at each visit. With 14 games,
  // Amélie (9001) gets the indexes 9, 12 and 1, and wins of 90, 67 and 44 times her highest bet.
  // The step of 3 keeps the three games apart.
  const open = catalogue.slice(0, 14);
  return toWins(
    [0, 1, 2].map((place) => [open[(5 * id + 3 * place) % open.length]?.id ?? 1, maxBet * (90 - 23 * place)]),
  );
}

/**
 * A blocked person looks just like an unknown one: left out of the list of profiles, and a 404
 * when asked for alone.
 */
function findVisiblePerson(userId: number) {
  const person = findPerson(userId);
  return person?.isBlocked ? undefined : person;
}

export const profileOperations: Operations = {
  "GET v2/user_profiles"({ world, query, origin }): AnswerOf<typeof profileApi.fetchUserProfiles> {
    // What is no number becomes NaN, which equals no id and so drops out below.
    const userIds = (query.userIds ?? "").split(",").map(Number);
    return {
      userProfiles: userIds.flatMap((userId) => {
        // Accounts come before the house's people. An empty array vanishes in `flatMap`, so the
        // answer can be shorter than the question, but keeps its order.
        const player = world.players.withId(userId);
        if (player) return profileOfPlayer(player, origin);
        const person = findVisiblePerson(userId);
        return person ? profileOfPerson(person, origin) : [];
      }),
    };
  },

  "GET v2/player_profiles/:userId"(call): PlayerProfile {
    const userId = Number(call.params.userId);
    const player = call.world.players.withId(userId);
    if (player) {
      const { id, createdAt, countryCode } = player.user;
      return {
        userProfile: { ...profileOfPlayer(player, call.origin), birthdayDate: createdAt, countryCode },
        teamProfile: membershipOf(id, call),
        biggestWins: toWins(player.biggestWins),
      };
    }
    const person = findVisiblePerson(userId) ?? refuse(404);
    // The rest is joined again below, so a town of several words stays whole.
    const [countryCode, ...town] = person.home.split(" ");
    return {
      userProfile: {
        ...profileOfPerson(person, call.origin),
        // A day, the same in all time zones.
        birthdayDate: new Date(OPENED_AT + (person.id % 100) * 7 * DAY_MS).toISOString().slice(0, 10),
        countryCode,
        locationName: town.join(" "),
      },
      teamProfile: membershipOf(person.id, call),
      biggestWins: winsOf(person),
    };
  },

  "PUT v2/user/public_vip_level"({ player, body }) {
    // Anything but a real `true`, even the string "true", hides the status.
    player.user.publicVipLevel = body.publicVipLevel === true;
  },

  "PUT v2/user/name"({ world, player, body }) {
    const name = `${body.name}`;
    const { minLength = 0, maxLength = Infinity, regex = "" } = world.settings.userNameValidation;
    const isValid = name.length >= minLength && name.length <= maxLength && new RegExp(regex).test(name);
    // The reserved words count anywhere in the name and in upper or lower case, so "TheAdmin7" is
    // refused as well.
    if (!isValid || RESERVED_NAMES.test(name)) refuse(422, "name_not_allowed");
    player.user.name = name;
  },
};
