/*
 * Maps the server's news to dispatches. Gained points and a season's end are plain actions, the
 * latter switching the state to "processing"; a finished or started season goes through a thunk.
 */
import { news, type RealtimeReactions } from "#core/realtime/realtime-reactions.ts";
import { notifyLeaguePointsGained, notifySeasonEnded } from "./team-league-actions.ts";
import { TeamLeagueThunks } from "./team-league-thunks.ts";

export const teamLeagueReactions: RealtimeReactions = {
  "game_event_aggregator_updated LeagueDivision": news("teamLeague", (dispatch) =>
    dispatch(notifyLeaguePointsGained()),
  ),
  season_ended: news("teamLeague", (dispatch) => dispatch(notifySeasonEnded())),
  season_finished: news("teamLeague", (dispatch) => dispatch(TeamLeagueThunks.notifySeasonFinished())),
  season_started: news("teamLeague", (dispatch) => dispatch(TeamLeagueThunks.notifySeasonStarted())),
};
