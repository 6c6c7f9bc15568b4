import { LocalStore } from "#core/storage/local-store.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { lastDivisorSeenRestore } from "./teams-actions.ts";
import { UI_TEAM_LEAGUES_LAST_DIVISOR_SEEN } from "./teams-storage.ts";

/** The player knows the league's rate of points; it is told again when it changes. */
const storeLastDivisorSeen =
  (divisor: number): AppThunk =>
  (dispatch) => {
    LocalStore.setNumber(UI_TEAM_LEAGUES_LAST_DIVISOR_SEEN, divisor);
    dispatch(lastDivisorSeenRestore({ lastSeenLeaguePointsDivisor: divisor }));
  };

export const UiTeamsThunks = { storeLastDivisorSeen };
