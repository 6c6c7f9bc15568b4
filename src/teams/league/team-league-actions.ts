import { createAction } from "@reduxjs/toolkit";
import type { LeagueSeasonRecord } from "#core/data/team-records.ts";

/** By a spin of the player or of a team mate. */
export const notifyLeaguePointsGained = createAction("TEAM_LEAGUE_POINTS_GAINED");

export const currentSeasonReceive = createAction<{ currentSeason: LeagueSeasonRecord }>(
  "TEAM_LEAGUE_CURRENT_LEAGUE_SEASON_RECEIVE",
);
/** The player may go on to it. */
export const notifyNextSeasonStarted = createAction("TEAM_LEAGUE_NOTIFY_NEXT_SEASON");
