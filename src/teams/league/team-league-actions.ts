import { createAction } from "@reduxjs/toolkit";

/** By a spin of the player or of a team mate. */
export const notifyLeaguePointsGained = createAction("TEAM_LEAGUE_POINTS_GAINED");
