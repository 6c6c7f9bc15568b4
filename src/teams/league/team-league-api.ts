import { path, sendRequest } from "#core/api/request.ts";
import { isList, isRecordOf } from "#core/utils/shapes.ts";
import type {
  ApiCurrentLeague,
  ApiLeagueDivision,
  ApiLeagueRanking,
  ApiLeagueSeason,
  ApiLeagueSeasonResult,
  LeagueTierRecord,
} from "../team-contest-records.ts";

export const teamLeagueApi = {
  /** Where the player's team stands; without a tier it plays no league. */
  fetchCurrentLeague: () =>
    sendRequest("GET", path`v2/team_league/current`, {}, { currentLeague: isRecordOf<ApiCurrentLeague> }),

  fetchCurrentLeagueSeason: () =>
    sendRequest("GET", path`v2/team_league/season`, {}, { leagueSeason: isRecordOf<ApiLeagueSeason> }),

  /** What the finished season has brought the player's team, and when the next one starts. */
  fetchCurrentLeagueSeasonResult: () =>
    sendRequest(
      "GET",
      path`v2/team_league/season/result`,
      {},
      { leagueResult: isRecordOf<ApiLeagueSeasonResult> },
    ),

  /** Also of a season that is over. */
  fetchLeagueDivision: (divisionId: number) =>
    sendRequest(
      "GET",
      path`v2/team_league/divisions/${divisionId}`,
      {},
      { leagueDivision: isRecordOf<ApiLeagueDivision>, leagueRankings: isList<ApiLeagueRanking> },
    ),

  /** From the top down. */
  fetchLeagueTiers: () =>
    sendRequest("GET", path`v2/team_league/tiers`, {}, { leagueTiers: isList<LeagueTierRecord> }),
};
