/** What players ask of the server about teams. */
import { isOneOf, isText } from "#core/utils/shapes.ts";
import type { ApiTeam, TeamNameError } from "#teams/team-records.ts";
import type { teamsApi } from "#teams/teams-api.ts";
import { type AnswerOf, type Call, type Operations, refuse } from "../operation.ts";
import { teamCreationCostsOf } from "../people/levels.ts";
import type { World } from "../world.ts";
import {
  checkEntry,
  checkLeaving,
  isSuitable,
  levelsIn,
  medianMaxBetOf,
  suitableTeamsFor,
} from "./team-entry.ts";
import { emblems } from "./team-list.ts";
import { toMissionAnswer } from "./team-mission-operations.ts";
import { maxMemberCountOf, nextLevelOf, pointsForLevelAfter, type Team, teamPictureUrls } from "./teams.ts";

const DAY_MS = 86_400_000;
const SUGGESTIONS = 8;
/** Names that would pass for the house's own people, or hurt others. */
const REFUSED_NAMES = /quillora|support|admin|idiot/i;

/**
 * Whole days, rounded down: after 47 hours it is 1.
 */
const daysSince = (time: number) => Math.floor((Date.now() - time) / DAY_MS);

/**
 * Describes a team as the asking player sees it: suitable and currentMembershipRole depend on the
 * player, and the pictures' addresses on the origin of the call.
 */
function toAnswer(team: Team, { world, player, origin }: Call): ApiTeam {
  const { id, name, levelId, missionCompletedCount, tierKey, isPublic, description, members } = team;
  // The lowest and highest level need at least one entry here, since Math.min of nothing is
  // Infinity.
  const levels = levelsIn(team, world);
  // Undefined at the highest level. Points go on gathering there without being spent, so
  // missionPointsNeeded is held at 0 instead of falling below it.
  const next = nextLevelOf(team);
  return {
    id,
    name,
    levelId,
    missionCompletedCount,
    tierKey,
    rank: world.teamLeague.rankOf(team),
    isPublic,
    description,
    ...teamPictureUrls(team.emblem, origin),
    rewardedCredits: 2_500_000 * missionCompletedCount,
    missionStartedCount: missionCompletedCount + 2,
    daysSinceCreation: daysSince(team.foundedAt),
    currentMemberCount: members.length,
    maxMemberCount: maxMemberCountOf(levelId),
    minUserLevelId: Math.min(...levels),
    maxUserLevelId: Math.max(...levels),
    suitable: isSuitable(team, player, world),
    nextLevel: next ? { id: next, rewards: { maxMemberCount: maxMemberCountOf(next) } } : undefined,
    missionPointsRequired: pointsForLevelAfter(levelId),
    missionPointsNeeded: Math.max(0, pointsForLevelAfter(levelId) - team.missionPoints),
    currentMembershipRole: world.teams.memberOf(team, player.user.id)?.role,
    medianMaxBet: medianMaxBetOf(team, world),
  };
}

/**
 * refuse throws, so whoever calls this goes on with a team in hand.
 */
const findTeamOf = ({ params, world }: Call) =>
  world.teams.withId(params.teamId) ?? refuse(404, "unknown_team");

/** The player's own team, with what the player is there. */
function ownTeamOf({ world, player }: Call) {
  // Goes by the player's membership and not by a teamId in the path. An operation that needs both
  // to agree has to compare them itself, as the update of a team does.
  const team = world.teams.of(player.user.id) ?? refuse(422, "not_a_team_member");
  return { team, role: world.teams.memberOf(team, player.user.id)?.role };
}

function checkName(name: unknown, { teams }: World, own?: Team) {
  // The first reason that applies is the one told: no name, then a refused one, then one that is
  // taken.
  const refuseName = (reason: TeamNameError) => refuse(422, reason);
  if (!isText(name) || !name.trim()) return refuseName("name_required");
  // The pattern has no word boundaries, so it also finds its words inside others: "Badminton" is
  // refused for the "admin" in it.
  if (REFUSED_NAMES.test(name)) return refuseName("name_not_allowed");
  // Upper and lower case count as the same. The own team is left out, or a team couldn't keep its
  // name while something else about it changes.
  const isTaken = teams.all().some((team) => team !== own && team.name.toLowerCase() === name.toLowerCase());
  return isTaken ? refuseName("name_already_exists") : name;
}

const isEmblem = isOneOf(...Object.keys(emblems));
const checkEmblem = (key: unknown) => (isEmblem(key) ? key : refuse(422, "unknown_avatar"));

/** The other member whom an admin or a co-admin wants to do something with. */
function memberOf(call: Call, mayCoAdmin: boolean) {
  const { team, role } = ownTeamOf(call);
  // Looks in the caller's team only. A userId that is no number becomes NaN, which equals no id,
  // and ends as not_a_team_member.
  const member = call.world.teams.memberOf(team, Number(call.params.userId));
  if (!member) refuse(422, "not_a_team_member");
  // An admin may act on everybody but an admin, which rules out itself. A co-admin may act on
  // plain members only, and just where mayCoAdmin allows it.
  const mayAct = role === "admin" || (mayCoAdmin && role === "coadmin" && member.role === "member");
  if (!mayAct || member.role === "admin") refuse(403, "forbidden");
  return { team, role, member };
}

function checkKickCooldown({ player, world }: Call) {
  const { coadminKickCooldownPeriod = 0 } = world.settings.teamMissions;
  // The period is in seconds, the clock in milliseconds. With a period of 60 and a kick 45.2
  // seconds ago, 14.8 are left and 15 are told; rounding up keeps the refusal until the last
  // fraction is over. Without a period there is no wait.
  const secondsRemaining = Math.ceil(coadminKickCooldownPeriod - (Date.now() - player.lastKickAt) / 1000);
  if (secondsRemaining > 0) refuse(422, "kick_cooldown", { secondsRemaining });
  // Passing the check starts the next wait, so call this once for each kick and after the other
  // checks.
  player.lastKickAt = Date.now();
}

export const teamOperations: Operations = {
  "GET v2/team_avatars": ({ origin }): AnswerOf<typeof teamsApi.fetchTeamAvatars> => ({
    teamAvatars: Object.keys(emblems).map((key) => {
      const { avatar2xUrl: image2xUrl, avatar4xUrl: image4xUrl } = teamPictureUrls(key, origin);
      return { key, image2xUrl, image4xUrl };
    }),
  }),

  "GET v2/teams/suitable"(call): AnswerOf<typeof teamsApi.fetchSuitableTeams> {
    // Takes the first ones in the order that suitableTeamsFor gives. Having none is a refusal, not
    // an empty list.
    const teams = suitableTeamsFor(call.player, call.world).slice(0, SUGGESTIONS);
    if (!teams.length) refuse(404, "no_suitable_teams_available");
    return { teams: teams.map((team) => toAnswer(team, call)) };
  },

  "GET v2/teams/check_name"({ query, world, player }) {
    // Answers nothing when the name may be used. A member may ask for the present name of its own
    // team without being refused.
    checkName(query.name, world, world.teams.of(player.user.id));
  },

  "GET v2/teams/:teamId": (call): AnswerOf<typeof teamsApi.fetchTeam> => ({
    team: toAnswer(findTeamOf(call), call),
  }),

  "GET v2/teams/:teamId/members"(call): AnswerOf<typeof teamsApi.fetchTeamMembers> {
    // activityPercentage isn't measured but worked out from the id, so it stays the same for each
    // member and lies between 0 and 100: id 3 gives 111 % 101 = 10.
    return {
      teamMembers: findTeamOf(call).members.map(({ userId, role, joinedAt, missionPoints }) => ({
        userId,
        role,
        missionPoints,
        daysSinceJoined: daysSince(joinedAt),
        activityPercentage: (userId * 37) % 101,
      })),
    };
  },

  /** Costs nothing while no team suits the player. */
  "POST v2/teams"(call): AnswerOf<typeof teamsApi.createTeam> {
    const { world, player, body } = call;
    const { name, avatarKey, isPublic } = body.team as Record<string, unknown>;
    // All refusals come before the credits are touched, so a failed attempt costs nothing.
    if (world.teams.of(player.user.id)) refuse(422, "already_team_member");
    if (player.user.levelId < world.settings.teamMissions.minLevel) refuse(422, "insufficient_min_level");
    const checkedName = checkName(name, world);
    const emblem = checkEmblem(avatarKey);
    const costs = suitableTeamsFor(player, world).length ? teamCreationCostsOf(player.user.levelId) : 0;
    // creditsAmountRequired is the price that the client names. If it is below the real one, the
    // player is refused even with enough credits.
    if (player.user.credits < costs || Number(body.creditsAmountRequired) < costs) {
      refuse(422, "insufficient_credits");
    }
    player.user.credits -= costs;
    // Told after the subtraction, so that the news carries the new balance.
    world.news.emit("NEWS", player, "credits", { credits: player.user.credits });
    const team = world.teams.found(checkedName, emblem, isPublic === true, player);
    // A new team has no mission yet, so currentOf begins one. The founder must be in the team by
    // then, because the task is counted by its members.
    return { team: toAnswer(team, call), mission: toMissionAnswer(world.teamMissions.currentOf(team)) };
  },

  "POST v2/teams/:teamId/join"(call): AnswerOf<typeof teamsApi.joinTeam> {
    const team = findTeamOf(call);
    if (call.world.teams.of(call.player.user.id)) refuse(422, "already_team_member");
    // add itself lets everybody in, so whatever speaks against the entry has to be found here.
    checkEntry(team, call);
    call.world.teams.add(team, call.player);
    return { team: toAnswer(team, call) };
  },

  "POST v2/teams/:teamId/switch"(call): AnswerOf<typeof teamsApi.switchTeam> {
    const { player, world } = call;
    const team = findTeamOf(call);
    // Entry and leaving are both checked before anything changes, so a refused player stays in the
    // old team. There is no call of remove, since add takes the player out of the old team.
    checkEntry(team, call);
    const old = world.teams.of(player.user.id);
    if (old) {
      checkLeaving(old, player.user.id);
      player.partings.push({ teamId: old.id, reason: "rejoin_cooldown_active", at: Date.now() });
    }
    world.teams.add(team, player);
    return { team: toAnswer(team, call) };
  },

  "PUT v2/teams/:teamId"(call): AnswerOf<typeof teamsApi.updateTeam> {
    const { team, role } = ownTeamOf(call);
    // The path must name the admin's own team; another one is forbidden, and one that doesn't
    // exist is unknown_team.
    if (role !== "admin" || findTeamOf(call) !== team) refuse(403, "forbidden");
    const { name, avatarKey, isPublic, description } = call.body.team as Record<string, unknown>;
    // Only what was sent gets in here, as spreading false adds nothing. Each value is checked
    // before Object.assign, so one bad field leaves the whole team as it was. A description that
    // isn't text is passed over.
    const changes = {
      ...(name !== undefined && { name: checkName(name, call.world, team) }),
      ...(avatarKey !== undefined && { emblem: checkEmblem(avatarKey) }),
      ...(isPublic !== undefined && { isPublic: isPublic === true }),
      ...(isText(description) && { description }),
    };
    Object.assign(team, changes);
    return { team: toAnswer(team, call) };
  },

  "POST v2/teams/:teamId/leave"(call) {
    const { team } = ownTeamOf(call);
    const { player, world } = call;
    // Must come before remove, which asks nothing and would make a plain member the admin if there
    // is no co-admin.
    checkLeaving(team, player.user.id);
    player.partings.push({ teamId: team.id, reason: "rejoin_cooldown_active", at: Date.now() });
    world.teams.remove(player.user.id);
  },

  "POST v2/teams/:teamId/report_name"(call) {
    findTeamOf(call);
  },

  "POST v2/team_members/:userId/kick"(call) {
    const { team, role, member } = memberOf(call, true);
    // memberOf has already refused whoever may not kick, so a forbidden attempt starts no wait. An
    // admin never waits.
    if (role === "coadmin") checkKickCooldown(call);
    const kicked = call.world.players.withId(member.userId);
    // The reason is what the player hears when it tries to join again too soon. Members who aren't
    // players have no partings, and for them this does nothing.
    kicked?.partings.push({ teamId: team.id, reason: "kick_cooldown_active", at: Date.now() });
    call.world.teams.remove(member.userId);
  },

  "POST v2/team_members/:userId/promote"(call) {
    // With false only the admin gets through, never a co-admin.
    const { team, member } = memberOf(call, false);
    if (member.role === "coadmin") refuse(422, "already_promoted");
    // member is the team's own record and no copy, so this changes the team at once.
    member.role = "coadmin";
    call.world.teams.announce(team, "team_member_role_changed");
  },

  "POST v2/team_members/:userId/demote"(call) {
    const { team, member } = memberOf(call, false);
    if (member.role === "member") refuse(422, "already_demoted");
    member.role = "member";
    call.world.teams.announce(team, "team_member_role_changed");
  },

  "POST v2/team_invite_links"(call): AnswerOf<typeof teamsApi.createTeamInviteLink> {
    // Every member may invite, whatever its role.
    const token = call.world.teams.invite(ownTeamOf(call).team, call.player.user.id);
    return { inviteLink: { branchUrl: `${call.origin}/team_invitations/${token}` } };
  },

  "GET v2/team_invite_links/:token/team"(call): AnswerOf<typeof teamsApi.fetchTeamOfInviteLink> {
    const { team, inviterId } =
      call.world.teams.invitation(call.params.token) ?? refuse(404, "invalid_invite_token");
    if (inviterId === call.player.user.id) refuse(422, "can_not_accept_own_request");
    // An invitation holds on to its team even after the last member has left, so the team is
    // looked up among those that still exist.
    if (!call.world.teams.all().includes(team)) refuse(404, "unknown_team");
    return { team: toAnswer(team, call) };
  },
};
