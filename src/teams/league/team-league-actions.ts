import { createAction } from "@reduxjs/toolkit";
import type {
  CurrentLeagueRecord,
  LeagueDivisionRecord,
  LeagueSeasonRecord,
  LeagueSeasonResultRecord,
  LeagueTierRecord,
} from "../team-contest-records.ts";

/** By a spin of the player or of a team mate. */
export const notifyLeaguePointsGained = createAction("TEAM_LEAGUE_POINTS_GAINED");

export const currentLeagueReceive = createAction<CurrentLeagueRecord>("TEAM_LEAGUE_CURRENT_LEAGUE_RECEIVE");
export const currentSeasonReceive = createAction<{ currentSeason: LeagueSeasonRecord }>(
  "TEAM_LEAGUE_CURRENT_LEAGUE_SEASON_RECEIVE",
);
export const seasonResultReceive = createAction<{ seasonResult: LeagueSeasonResultRecord }>(
  "TEAM_LEAGUE_CURRENT_SEASON_RESULT_RECEIVE",
);
export const leagueDivisionReceive = createAction<{ division: LeagueDivisionRecord }>(
  "TEAM_LEAGUE_DIVISION_RECEIVE",
);
export const leagueTiersReceive = createAction<{ tiers: readonly LeagueTierRecord[] }>(
  "TEAM_LEAGUE_TIERS_RECEIVE",
);

/** The server counts the points. */
export const notifySeasonEnded = createAction("TEAM_LEAGUE_NOTIFY_SEASON_ENDED");
/** The player may go on to it. */
export const notifyNextSeasonStarted = createAction("TEAM_LEAGUE_NOTIFY_NEXT_SEASON");
