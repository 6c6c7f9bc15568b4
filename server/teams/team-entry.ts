/** Who may join which team. */
import type { Call } from "../operation.ts";
import { refuse } from "../operation.ts";
import { betLimitsOf } from "../people/levels.ts";
import { findPerson } from "../people/people.ts";
import type { Player } from "../people/players.ts";
import type { World } from "../world.ts";
import { maxMemberCountOf, type Team } from "./teams.ts";

const DAY_SECONDS = 86_400;
/** How long a team stays closed to whom it has sent away, or who has left. */
const COOLDOWN_SECONDS = { kick_cooldown_active: 7 * DAY_SECONDS, rejoin_cooldown_active: DAY_SECONDS };

export interface Parting {
  teamId: number;
  reason: keyof typeof COOLDOWN_SECONDS;
  at: number;
}

export const levelsIn = ({ members }: Team, { players }: Pick<World, "players">) =>
  members.map(({ userId }) => players.withId(userId)?.user.levelId ?? findPerson(userId)?.levelId ?? 1);

/** The highest that the team's middle member may bet. */
export function medianMaxBetOf(team: Team, world: Pick<World, "players">) {
  const levels = levelsIn(team, world).sort((one, other) => one - other);
  return betLimitsOf(levels[Math.floor(levels.length / 2)] ?? 1, 0).maxBet;
}

/** Members and newcomers have to be of about the same level: they share a task. */
export function isSuitable(team: Team, { user }: Player, world: World) {
  const levels = levelsIn(team, world);
  return user.levelId >= Math.min(...levels) / 2 && user.levelId <= 2 * Math.max(...levels);
}

export const isFull = (team: Team) => team.members.length >= maxMemberCountOf(team.levelId);

export const suitableTeamsFor = (player: Player, world: World) =>
  world.teams.all().filter((team) => team.isPublic && !isFull(team) && isSuitable(team, player, world));

/** An admin can't leave the others without anybody to lead them. */
export function checkLeaving(team: Team, userId: number) {
  const isAdmin = team.members.find((member) => member.userId === userId)?.role === "admin";
  const isLed = team.members.some(({ role }) => role === "coadmin");
  if (isAdmin && !isLed && team.members.length > 1) refuse(422, "no_coadmin_available");
}

/** Refuses with the reason why the player can't come into the team. */
export function checkEntry(team: Team, { player, world, body }: Call) {
  const { user, profiles, partings } = player;
  if (team.members.some(({ userId }) => userId === user.id)) refuse(422, "already_team_member");
  if (!profiles.length) refuse(422, "profile_required");
  if (body.inviteToken) {
    if (world.teams.invitation(body.inviteToken)?.team !== team) refuse(422, "invalid_invite_token");
  } else {
    const parting = partings.findLast(({ teamId }) => teamId === team.id);
    if (parting) {
      const secondsAgo = (Date.now() - parting.at) / 1000;
      const secondsRemaining = Math.ceil(COOLDOWN_SECONDS[parting.reason] - secondsAgo);
      if (secondsRemaining > 0) refuse(422, parting.reason, { secondsRemaining });
    }
    if (!team.isPublic) refuse(422, "invite_token_required");
  }
  if (isFull(team)) refuse(422, "team_full");
}
