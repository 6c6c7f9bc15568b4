/*
 * Follows teams through their life: founding, invitation, promotion, kick, handing over and end,
 * and then the suggestions for players of several levels. register makes a player with a high
 * level and plenty of credits, whose ask sends a request through operate and gives back the
 * answer, "done" or the message of the refusal. Where the way in doesn't matter, the tests use
 * world.teams directly. Each test starts with a new world and an empty list of news.
 */
import { beforeEach, expect, it } from "vitest";
import type { teamsApi } from "#teams/teams-api.ts";
import type { AnswerOf } from "../operation.ts";
import { operate } from "../operations.ts";
import type { Player } from "../people/players.ts";
import { createWorld } from "../world.ts";

let world = createWorld();
let told: string[] = [];
beforeEach(() => {
  world = createWorld();
  told = [];
  world.news.on("NEWS", ({ user }, event) => told.push(`${user.id} ${event}`));
});

/** A registered player of level 20. */
function register(device: string) {
  const { player, authenticationToken: token } = world.players.logIn(device, "en");
  player.user.levelId = 20;
  player.user.credits = 1e9;
  player.profiles.push({} as never);
  const ask = (name: string, body: Record<string, unknown> = {}) => {
    try {
      const call = { world, body, token, name, query: {}, deviceIdentifier: device, origin: "" };
      // Some operations answer nothing; "done" tells their success from a refusal.
      return operate(call) ?? "done";
    } catch (error) {
      return (error as Error).message;
    }
  };
  return { player, ask, id: player.user.id };
}

/**
 * Makes null and undefined the same, so that one check covers a player without a team.
 */
const teamIdOf = (player: Player) => player.user.teamId ?? undefined;

it("lets a player found a team, invite another one, promote and send away", () => {
  const admin = register("one");
  const member = register("two");
  const form = { name: "Owls of Ulm", avatarKey: "owl", isPublic: false };
  // The player could pay, but the price named in the request is too low.
  expect(admin.ask("POST v2/teams", { team: form, creditsAmountRequired: 0 })).toBe("insufficient_credits");
  const founded = admin.ask("POST v2/teams", { team: form, creditsAmountRequired: 1e9 });
  const { id, currentMembershipRole } = (founded as AnswerOf<typeof teamsApi.createTeam>).team;
  expect(currentMembershipRole).toBe("admin");

  // The team was founded with isPublic false, so nobody joins without a token.
  expect(member.ask(`POST v2/teams/${id}/join`)).toBe("invite_token_required");
  const { inviteLink } = admin.ask("POST v2/team_invite_links") as AnswerOf<
    typeof teamsApi.createTeamInviteLink
  >;
  const inviteToken = inviteLink.branchUrl.split("/").at(-1);
  // A token opens only the team it was made for.
  expect(member.ask(`POST v2/teams/1/join`, { inviteToken })).toBe("invalid_invite_token");
  member.ask(`POST v2/teams/${id}/join`, { inviteToken });
  expect(teamIdOf(member.player)).toBe(id);

  expect(member.ask(`POST v2/team_members/${admin.id}/kick`)).toBe("forbidden");
  // There is another member, but a plain one, and the operation doesn't let the admin go before
  // somebody is co-admin.
  expect(admin.ask(`POST v2/teams/${id}/leave`)).toBe("no_coadmin_available");
  expect(admin.ask(`POST v2/team_members/${member.id}/promote`)).toBe("done");
  expect(admin.ask(`POST v2/team_members/${member.id}/promote`)).toBe("already_promoted");
  told = [];
  expect(admin.ask(`POST v2/team_members/${member.id}/kick`)).toBe("done");
  expect(teamIdOf(member.player)).toBeUndefined();
  // The kicked player is no longer in the team but hears of it as well, after those who stay.
  expect(told).toEqual([`${admin.id} team_member_state_changed`, `${member.id} team_member_state_changed`]);
  expect(member.ask(`POST v2/teams/${id}/join`)).toBe("kick_cooldown_active");
});

it("gives a team to the co-admin when its admin leaves, and ends it with the last member", () => {
  const [admin, heir] = [register("one"), register("two")];
  // Founded directly, without costs or a check of the name.
  const team = world.teams.found("Owls of Ulm", "owl", true, admin.player);
  world.teams.add(team, heir.player, "coadmin");
  admin.ask(`POST v2/teams/${team.id}/leave`);
  expect(team.members).toMatchObject([{ userId: heir.id, role: "admin" }]);
  // The heir is alone now, so it may leave though it is the admin, and the team ends with that.
  heir.ask(`POST v2/teams/${team.id}/leave`);
  expect(world.teams.withId(team.id)).toBeUndefined();
});

it("suggests teams of the player's level that have room, from the first level with teams on", () => {
  const { player, ask } = register("one");
  // From the lowest level that may have a team to a very high one, as no player should be left
  // without suggestions.
  for (const levelId of [world.settings.teamMissions.minLevel, 40, 150, 700]) {
    player.user.levelId = levelId;
    const answer = ask("GET v2/teams/suitable") as AnswerOf<typeof teamsApi.fetchSuitableTeams>;
    expect(answer.teams.length).toBeGreaterThan(0);
    for (const team of answer.teams) {
      expect(team).toMatchObject({ isPublic: true, suitable: true });
      expect(team.currentMemberCount).toBeLessThan(team.maxMemberCount);
    }
  }
});
