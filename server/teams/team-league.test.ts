/*
 * Drives the league through its seasons by calling turn, so that no test waits for the clock.
 * Three turns make a full round: the season ends, its places are counted and rewarded, and then
 * the teams move and a new season begins. Each test creates its own world, as turns and wins
 * change the teams in it.
 */
import { expect, it } from "vitest";
import type { ApiBonus } from "#bonuses/bonus-records.ts";
import { lowestTierkey, TEAM_LEAGUE_TIER_ORDER } from "#teams/team-contest-records.ts";
import { createWorld } from "../world.ts";
import { DIVISION_SIZE } from "./team-list.ts";

const sizesOf = ({ teams }: ReturnType<typeof createWorld>) =>
  TEAM_LEAGUE_TIER_ORDER.map((key) => teams.all().filter(({ tierKey }) => tierKey === key).length);

it("moves teams by their places, season after season, and keeps each rung full by luck", () => {
  const world = createWorld();
  const { teamLeague } = world;
  const results = new Set<string>();
  for (let season = 0; season < 5; season += 1) {
    teamLeague.turn();
    // The season has ended and wins no longer count, so this forecast is what the next turn will
    // store.
    for (const { result, lucky } of teamLeague.forecast().flat())
      results.add(lucky ? `lucky ${result}` : result);
    teamLeague.turn();
    teamLeague.turn();
    expect(sizesOf(world)).toEqual(TEAM_LEAGUE_TIER_ORDER.map(() => DIVISION_SIZE));
  }
  // A lucky relegation can't occur: luck only lifts a team by a rung or lets it stay.
  expect([...results].sort()).toEqual(["lucky promotion", "lucky stay", "promotion", "relegation", "stay"]);
});

it("takes a team into the league with the first point that a player wins for it, and pays its season's bonus", () => {
  const { players, teams, teamLeague } = createWorld();
  const player = players.add("en");
  const team = teams.found("Owls of Ulm", "owl", true, player);
  expect(teamLeague.rankOf(team)).toBeUndefined();
  teamLeague.addWin(player, 1e9);
  expect([team.tierKey, teamLeague.rankOf(team)]).toEqual([lowestTierkey, 1]);

  // Taken before the turns, because the id holds the season's number and would name another table
  // after the third turn.
  const divisionId = teamLeague.divisionIdOf(lowestTierkey);
  teamLeague.turn();
  // The season is being counted by now, so this win is dropped and adds no points.
  teamLeague.addWin(player, 1e9);
  teamLeague.turn();
  const [bonus] = player.bonuses.waiting as ApiBonus<"team_league">[];
  expect(bonus).toMatchObject({ divisionId, rank: 1, relegationType: "promotion", nextTierKey: "novice_1" });
  teamLeague.turn();
  expect(team.tierKey).toBe("novice_1");
  // The old table can still be seen, for the bonus that waits.
  expect(teamLeague.tableOf(divisionId)[0]).toMatchObject({ team, result: "promotion" });
});
