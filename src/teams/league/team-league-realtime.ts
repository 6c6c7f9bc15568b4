import { LINE_RESTORED, type RealtimeReactions } from "#core/realtime/realtime-reactions.ts";
import { notifyLeaguePointsGained, notifySeasonEnded } from "./team-league-actions.ts";
import { TeamLeagueThunks } from "./team-league-thunks.ts";

export const teamLeagueReactions: RealtimeReactions = {
  [LINE_RESTORED]: (dispatch) => dispatch(TeamLeagueThunks.updateIfSeen()),
  "game_event_aggregator_updated LeagueDivision": (dispatch) => dispatch(notifyLeaguePointsGained()),
  season_ended: (dispatch) => dispatch(notifySeasonEnded()),
  season_finished: (dispatch) => dispatch(TeamLeagueThunks.notifySeasonFinished()),
  season_started: (dispatch) => dispatch(TeamLeagueThunks.notifySeasonStarted()),
};
