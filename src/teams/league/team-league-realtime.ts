import { LINE_RESTORED, type RealtimeReactions } from "#core/realtime/realtime-reactions.ts";
import { notifySeasonEnded } from "./team-league-actions.ts";
import { TeamLeagueThunks } from "./team-league-thunks.ts";

/** What a season's end brings. That somebody has won a point the core knows. */
export const teamLeagueReactions: RealtimeReactions = {
  [LINE_RESTORED]: (dispatch) => dispatch(TeamLeagueThunks.updateIfSeen()),
  season_ended: (dispatch) => dispatch(notifySeasonEnded()),
  season_finished: (dispatch) => dispatch(TeamLeagueThunks.notifySeasonFinished()),
  season_started: (dispatch) => dispatch(TeamLeagueThunks.notifySeasonStarted()),
};
