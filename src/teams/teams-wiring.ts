/*
 * Ties one named timer and two countdowns to the store, so that their end leads to a dispatch.
 */
import type { Wire } from "#core/store/root-state.ts";
import { CountdownRegistry } from "#core/time/countdown-registry.ts";
import { NamedTimers } from "#core/time/named-timers.ts";
import { notifyNextSeasonStarted } from "./league/team-league-actions.ts";

/** The lobby can do without the code. Who follows a season has it already. */
export const wireTeams: Wire = (dispatch) => {
  NamedTimers.on("TEAM_VISIBILITY_UPDATE_ON_SERVER", (update) => dispatch(update));
  // The thunks are loaded only when the season's countdown completes, so endSeason is dispatched a
  // little later, after the import.
  CountdownRegistry.onComplete("TEAM_LEAGUE_CURRENT_SEASON", async () => {
    const { TeamLeagueThunks } = await import("./league/team-league-thunks.ts");
    dispatch(TeamLeagueThunks.endSeason());
  });
  CountdownRegistry.onComplete("TEAM_LEAGUE_NEXT_SEASON", () => dispatch(notifyNextSeasonStarted()));
};
