/** What the player does in the lobby: keep favourites, filter, ask for all games. */
import { isHighrollerBundlesFeatureEnabled } from "#core/settings/feature-flags-state.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { selectLastPlayedGames } from "#game/session/game-statistics-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectHighrollerBundles } from "#vip/highroller/highroller-bundles-state.ts";
import { GameListThunks } from "./game-list-thunks.ts";
import { GameSelectors } from "./game-selectors.ts";
import { LobbyLayout } from "./lobby-layout.ts";
import type { LobbyFilter } from "./lobby-records.ts";
import { LobbySelectors } from "./lobby-selectors.ts";
import {
  uiLobbyFavouriteAdd,
  uiLobbyFavouriteRemove,
  uiLobbyFilterAllAssetsReceived,
  uiLobbyFilterChange,
  uiLobbyFullGameListShow,
  uiLobbyModeHighroller,
} from "./ui-lobby-actions.ts";
import { selectHasSeenHighrollerOnboarding, selectUiLobbyGameFavourites } from "./ui-lobby-state.ts";

/**
 * Taken out of its object to be handed to `map` as it is, so it gets called without a `this`.
 */
const { getGameIdFromFavourite } = LobbyLayout;

/**
 * A missing level is read as 0 when adding, but is passed on as missing when removing.
 */
interface Favourite {
  gameId: number;
  highrollerLevel?: number;
}

const addFavourite =
  ({ gameId, highrollerLevel = 0 }: Favourite): AppThunk =>
  (dispatch, getState) => {
    const hasBundles = isHighrollerBundlesFeatureEnabled(getState());
    // For game 7 at level 2 this sends both values with bundles, and only the game without them.
    dispatch(uiLobbyFavouriteAdd(hasBundles ? { gameId, highrollerLevel } : { gameId }));
  };

/** Without bundles the game as a whole is the favourite, so that every level of it that is stored goes. */
const removeFavourite =
  ({ gameId, highrollerLevel }: Favourite): AppThunk =>
  (dispatch, getState) => {
    // From the favourites 7, level 0 of 7, level 2 of 7 and 8, removing game 7 without bundles
    // gathers 0, 0 and 2. A game that isn't a favourite gives an empty list, and nothing is
    // dispatched.
    const levels = isHighrollerBundlesFeatureEnabled(getState())
      ? [highrollerLevel]
      : selectUiLobbyGameFavourites(getState())
          .filter((favourite) => getGameIdFromFavourite(favourite) === gameId)
          .map((favourite) => (typeof favourite === "number" ? 0 : favourite.highrollerLevel));
    // The set keeps the same level from being removed twice, as a plain number and a stored level
    // 0 both yield 0.
    for (const level of new Set(levels)) dispatch(uiLobbyFavouriteRemove({ gameId, highrollerLevel: level }));
  };

/** Also for links from outside, which may ask for a filter that has nothing to show. */
const changeFilter =
  (filter: LobbyFilter): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    if (!LobbySelectors.offeredFilters(state).includes(filter)) return;
    // The filter changes before the games are fetched, so the player doesn't have to wait for the
    // server to see it open.
    dispatch(uiLobbyFilterChange({ filter }));
    // A game may be both a favourite and among the last played, or be special for several reasons,
    // but is asked for once. The ids come from the state as it was before the filter changed.
    const gameIds = [...new Set(gamesOfFilter[filter](state))];
    const errors = await dispatch(GameListThunks.fetchGamesByIds({ gameIds }));
    // The action names its filter because the player may have moved on to another one during the
    // wait.
    dispatch(uiLobbyFilterAllAssetsReceived({ filter, areGamesMissing: errors.length > 0 }));
  };

const gamesOfFilter: Record<LobbyFilter, (state: RootState) => readonly number[]> = {
  // Asks for nothing by id: the rest of the whole list comes with `showFullGameList`.
  all: () => [],
  highrollers: (state) => [...selectHighrollerBundles(state).values()].flatMap(({ gameIds }) => gameIds),
  favourites: (state) => [
    ...selectUiLobbyGameFavourites(state).map(getGameIdFromFavourite),
    ...selectLastPlayedGames(state).map(({ gameId }) => gameId),
  ],
  jackpot: GameSelectors.gameListEntriesJackpotGameIds,
  special: (state) => LobbySelectors.specialGameIdsAndType(state).map(({ gameId }) => gameId),
};

/** Also when some games haven't come: the others needn't wait. */
const showFullGameList = (): AppThunk<Promise<void>> => async (dispatch) => {
  // Each call asks for what is still missing, so a later one can make up for a request that failed
  // and clear the mark.
  const errors = await dispatch(GameListThunks.fetchMissingGames());
  dispatch(uiLobbyFilterAllAssetsReceived({ filter: "all", areGamesMissing: errors.length > 0 }));
  dispatch(uiLobbyFullGameListShow());
};

/**
 * Stores only the player's choice. `LobbySelectors.isLobbyModeHighroller` also wants the feature
 * flag for levels, so the mode can be set here without taking effect.
 */
const switchLobbyMode =
  (isLobbyModeHighroller: boolean): AppThunk =>
  (dispatch) => {
    dispatch(uiLobbyModeHighroller({ isLobbyModeHighroller }));
  };

/**
 * Only reads whether the tutorial has been seen; showing it here doesn't set that mark.
 */
const showHighrollerOnboardingIfNotSeen = (): AppThunk => (dispatch, getState) => {
  if (selectHasSeenHighrollerOnboarding(getState())) return;
  dispatch(UiActions.showOverlay("highroller-levels-general-tutorial"));
};

export const LobbyThunks = {
  addFavourite,
  removeFavourite,
  changeFilter,
  showFullGameList,
  switchLobbyMode,
  showHighrollerOnboardingIfNotSeen,
};
