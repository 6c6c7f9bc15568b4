import { path, sendRequest } from "#core/api/request.ts";
import type {
  ApiCurrentLeague,
  ApiLeagueDivision,
  ApiLeagueRanking,
  ApiLeagueSeason,
  ApiLeagueSeasonResult,
  LeagueTierRecord,
} from "#core/data/team-contest-records.ts";

export const teamLeagueApi = {
  /** Where the player's team stands; without a tier it plays no league. */
  fetchCurrentLeague: () =>
    sendRequest<{ currentLeague: ApiCurrentLeague }>("GET", path`v2/team_league/current`),

  fetchCurrentLeagueSeason: () =>
    sendRequest<{ leagueSeason: ApiLeagueSeason }>("GET", path`v2/team_league/season`),

  /** What the finished season has brought the player's team, and when the next one starts. */
  fetchCurrentLeagueSeasonResult: () =>
    sendRequest<{ leagueResult: ApiLeagueSeasonResult }>("GET", path`v2/team_league/season/result`),

  /** Also of a season that is over. */
  fetchLeagueDivision: (divisionId: number) =>
    sendRequest<{ leagueDivision: ApiLeagueDivision; leagueRankings: ApiLeagueRanking[] }>(
      "GET",
      path`v2/team_league/divisions/${divisionId}`,
    ),

  /** From the top down. */
  fetchLeagueTiers: () => sendRequest<{ leagueTiers: LeagueTierRecord[] }>("GET", path`v2/team_league/tiers`),
};
