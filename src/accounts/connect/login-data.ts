/** What is fetched with every login: at the start, and again when the app comes back after a while. */
import { ConsentThunks } from "#accounts/settings/consent-thunks.ts";
import { fetchBonuses } from "#bonuses/bonuses-thunks.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { GameListThunks } from "#lobby/state/game-list-thunks.ts";
import { fetchUiTheme } from "#lobby/state/ui-theme-thunks.ts";
import { fetchLevel } from "#profile/level-thunks.ts";
import { loadAvailabilities } from "#shop/availabilities-thunks.ts";
import { UserVouchers } from "#shop/user-vouchers-thunks.ts";
import { fetchProfiles } from "./profiles-thunks.ts";

type Fetch = () => AppThunk<Promise<void>>;

/** The first screen can't do without. */
const needed: readonly Fetch[] = [
  ConsentThunks.fetchConsents,
  fetchLevel,
  GameListThunks.fetchLaunchedGameList,
  GameListThunks.refreshGameBlacklistings,
  loadAvailabilities,
];
/** The app can do without until the next time. */
const further: readonly Fetch[] = [fetchBonuses, fetchProfiles, fetchUiTheme, UserVouchers.fetchUserVouchers];

export const fetchLoginData = (): AppThunk<Promise<unknown>> => (dispatch) =>
  Promise.all([
    ...needed.map((fetch) => dispatch(fetch())),
    Promise.allSettled(further.map((fetch) => dispatch(fetch()))),
  ]);
