/*
 * Brings the league's last seen rate of points from storage into the state before the first
 * screen.
 */
import type { Restore } from "#core/start/restore.ts";
import { LocalStore } from "#core/storage/local-store.ts";
import { lastDivisorSeenRestore } from "./teams-actions.ts";

export const teamsRestore: Restore = {
  beforeFirstScreen(dispatch) {
    // Stays undefined when nothing is stored.
    const lastSeenLeaguePointsDivisor = LocalStore.getNumber("UI_TEAM_LEAGUES_LAST_DIVISOR_SEEN", undefined);
    dispatch(lastDivisorSeenRestore({ lastSeenLeaguePointsDivisor }));
  },
};
