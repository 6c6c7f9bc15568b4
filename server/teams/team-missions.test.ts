/*
 * Plays team missions from the first win to the last goal, partly through the operations that
 * players call and partly by adding wins straight to world.teamMissions. joinTeam logs a player
 * in, puts it into the one team used here and returns helpers that ask in that player's name. Each
 * test gets a new world, and what the players are told gathers in told, which is emptied before a
 * step whose events are compared.
 */
import { beforeEach, expect, it } from "vitest";
import type { ApiBonus } from "#bonuses/bonus-records.ts";
import type { teamMissionApi } from "#teams/missions/team-mission-api.ts";
import type { AnswerOf } from "../operation.ts";
import { operate } from "../operations.ts";
import { createWorld } from "../world.ts";

const TEAM_ID = 1;

let world = createWorld();
let told: string[] = [];
beforeEach(() => {
  world = createWorld();
  // goOn lets the people of this world play only while this is on. Their wins are random and would
  // spoil the exact shares below.
  world.bonuses.comeByThemselves = false;
  told = [];
  world.news.on("NEWS", ({ user }, event) => told.push(`${user.id} ${event}`));
});

function joinTeam(device: string, role?: "coadmin") {
  const { player, authenticationToken: token } = world.players.logIn(device, "en");
  const team = world.teams.withId(TEAM_ID);
  // add checks neither level nor invitation, so anybody gets in here.
  if (team) world.teams.add(team, player, role);
  // A refusal comes back as its message, so that it can be compared like an answer.
  const ask = <Answer>(name: string) => {
    try {
      const call = { world, body: {}, token, name, query: {}, deviceIdentifier: device, origin: "" };
      return operate(call) as Answer;
    } catch (error) {
      return (error as Error).message as Answer;
    }
  };
  const fetchMission = () =>
    ask<AnswerOf<typeof teamMissionApi.fetchLastTeamMission>>("GET v2/missions/last").mission;
  const missionBonuses = () =>
    player.bonuses.waiting.filter(
      (bonus): bonus is ApiBonus<"team_mission"> => bonus.type === "team_mission",
    );
  return { player, ask, fetchMission, missionBonuses, id: player.user.id };
}

it("shares out what a team gets for its goals, and begins the next mission when somebody asks for it", () => {
  const [one, two] = [joinTeam("one"), joinTeam("two")];
  const { id, gameId, state, firstGoal, finalGoal } = one.fetchMission();
  expect(state).toBe("created");
  told = [];

  // A win in another game doesn't even start the mission.
  world.teamMissions.addWin(one.id, gameId + 1, 500);
  expect(told).toEqual([]);
  world.teamMissions.addWin(two.id, gameId, firstGoal.amountRequired / 4);
  expect(told).toEqual([
    `${one.id} team_mission_started`,
    `${two.id} team_mission_started`,
    `${one.id} game_event_aggregator_updated`,
    `${two.id} game_event_aggregator_updated`,
  ]);
  // The win stays in the mission when the player leaves, so the quarter is still paid.
  world.teams.remove(two.id);
  // With the quarter from before this makes exactly the amount required, which is enough.
  world.teamMissions.addWin(one.id, gameId, (firstGoal.amountRequired * 3) / 4);
  expect(one.missionBonuses()).toMatchObject([
    { goalKey: "firstGoal", position: 1, contributedPercentage: 75, credits: 0.75 * firstGoal.creditReward },
  ]);
  expect(two.missionBonuses()).toMatchObject([
    { goalKey: "firstGoal", position: 2, contributedPercentage: 25, credits: 0.25 * firstGoal.creditReward },
  ]);
  expect(one.ask(`GET v2/missions/${id}/contributors/firstGoal`)).toMatchObject({
    missionContributors: [
      { userId: one.id, memberState: "active" },
      { userId: two.id, memberState: "left" },
    ],
  });

  told = [];
  // One win passes both goals that are left, and they are paid in their order.
  world.teamMissions.addWin(one.id, gameId, finalGoal.amountRequired);
  expect(one.missionBonuses().map(({ goalKey }) => goalKey)).toEqual([
    "firstGoal",
    "secondGoal",
    "finalGoal",
  ]);
  expect(told.filter((event) => event.includes("mission"))).toEqual([
    `${one.id} team_mission_goal_reached`,
    `${one.id} team_mission_completed`,
  ]);
  // This has to come before the next request, which begins a new mission and makes that the last
  // one.
  expect(one.fetchMission()).toMatchObject({ id, state: "completed" });
  expect(one.ask(`GET v2/teams/${TEAM_ID}/missions/current`)).toMatchObject({
    mission: { id: id + 1, state: "created", collectedAmount: 0 },
  });
});

it("lets only those who lead the team remind the others, and shows a mission to nobody else", () => {
  const [member, leader, stranger] = [joinTeam("one"), joinTeam("two", "coadmin"), joinTeam("three")];
  const { id } = leader.fetchMission();
  // joinTeam has made the stranger a member, too.
  world.teams.remove(stranger.id);
  expect(stranger.ask(`GET v2/missions/${id}`)).toBe("");
  expect(member.ask(`POST v2/missions/${id}/summon`)).toBe("forbidden");
  leader.ask(`POST v2/missions/${id}/summon`);
  expect(member.fetchMission().summoned).toBe(true);
});
