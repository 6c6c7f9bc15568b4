import type { FeatureStorage } from "#core/storage/feature-storage.ts";
import { LocalStore, storedKey } from "#core/storage/local-store.ts";
import { isNumber } from "#core/utils/shapes.ts";
import { lastDivisorSeenRestore } from "./teams-actions.ts";

/** The league's rate of points that the player has been told of. */
export const UI_TEAM_LEAGUES_LAST_DIVISOR_SEEN = storedKey("UI_TEAM_LEAGUES_LAST_DIVISOR_SEEN", isNumber);

export const teamsStorage: FeatureStorage = {
  beforeFirstScreen(dispatch) {
    const lastSeenLeaguePointsDivisor = LocalStore.getNumber(UI_TEAM_LEAGUES_LAST_DIVISOR_SEEN, undefined);
    dispatch(lastDivisorSeenRestore({ lastSeenLeaguePointsDivisor }));
  },
};
