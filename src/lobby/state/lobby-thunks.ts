/** What the player does in the lobby: keep favourites, filter, ask for all games. */
import { MAX_HIGHROLLER_LEVEL } from "#core/constants.ts";
import {
  isHighrollerBundlesFeatureEnabled,
  isHighrollerFeatureEnabled,
  isHighrollerLevelsFeatureEnabled,
} from "#core/settings/feature-flags-state.ts";
import { selectLegacyHighrollerGameIdMapping } from "#core/settings/settings-state.ts";
import { LocalStore } from "#core/storage/local-store.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { selectLastPlayedGames } from "#game/session/game-statistics-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { GameListThunks } from "./game-list-thunks.ts";
import { GameSearchThunks } from "./game-search-thunks.ts";
import { GameSelectors } from "./game-selectors.ts";
import { LobbyLayout } from "./lobby-layout.ts";
import type { FavouriteEntry, LobbyFilter } from "./lobby-records.ts";
import { LobbySelectors } from "./lobby-selectors.ts";
import {
  uiLobbyFavouriteAdd,
  uiLobbyFavouriteRemove,
  uiLobbyFilterAllAssetsReceived,
  uiLobbyFilterChange,
  uiLobbyFullGameListShow,
  uiLobbyModeHighroller,
  uiLobbyRestore,
} from "./ui-lobby-actions.ts";
import { selectHasSeenHighrollerOnboarding, selectUiLobbyGameFavourites } from "./ui-lobby-state.ts";

const { getGameIdFromFavourite } = LobbyLayout;

interface Favourite {
  gameId: number;
  highrollerLevel?: number;
}

const addFavourite =
  ({ gameId, highrollerLevel = 0 }: Favourite): AppThunk =>
  (dispatch, getState) => {
    const hasBundles = isHighrollerBundlesFeatureEnabled(getState());
    dispatch(uiLobbyFavouriteAdd(hasBundles ? { gameId, highrollerLevel } : { gameId }));
    dispatch(storeFavourites());
  };

/** Without bundles the game as a whole is the favourite, so that every level of it that is stored goes. */
const removeFavourite =
  ({ gameId, highrollerLevel }: Favourite): AppThunk =>
  (dispatch, getState) => {
    const levels = isHighrollerBundlesFeatureEnabled(getState())
      ? [highrollerLevel]
      : selectUiLobbyGameFavourites(getState())
          .filter((favourite) => getGameIdFromFavourite(favourite) === gameId)
          .map((favourite) => (typeof favourite === "number" ? 0 : favourite.highrollerLevel));
    for (const level of new Set(levels)) dispatch(uiLobbyFavouriteRemove({ gameId, highrollerLevel: level }));
    dispatch(storeFavourites());
  };

const storeFavourites = (): AppThunk => (_, getState) =>
  LocalStore.setList("UI_LOBBY", selectUiLobbyGameFavourites(getState()));

/** What the last run has stored. */
const restore = (): AppThunk => (dispatch, getState) => {
  const stored = LocalStore.getList("UI_LOBBY", []);
  const gameFavourites = replaceLegacyGames(stored, getState());
  if (gameFavourites !== stored) LocalStore.setList("UI_LOBBY", gameFavourites);
  dispatch(
    uiLobbyRestore({
      gameFavourites,
      isLobbyModeHighroller: LocalStore.getBoolean("IS_LOBBY_MODE_HIGHROLLER", false),
      hasSeenHighrollerOnboarding: LocalStore.getBoolean("HIGHROLLER_HAS_SEEN_GENERAL_ONBOARDING", false),
    }),
  );
};

/** Some games had a twin with higher bets. That is a level of the game now, or the game itself. */
function replaceLegacyGames(favourites: FavouriteEntry[], state: RootState) {
  const successors = selectLegacyHighrollerGameIdMapping(state);
  const isLegacy = (favourite: FavouriteEntry) => getGameIdFromFavourite(favourite) in successors;
  if (!isHighrollerFeatureEnabled(state) || !favourites.some(isLegacy)) return favourites;

  const replaced = favourites.map((favourite) => {
    const gameId = successors[getGameIdFromFavourite(favourite)];
    if (gameId === undefined) return favourite;
    return isHighrollerLevelsFeatureEnabled(state)
      ? gameId
      : { gameId, highrollerLevel: MAX_HIGHROLLER_LEVEL };
  });
  return [...new Map(replaced.map((favourite) => [JSON.stringify(favourite), favourite])).values()];
}

/** Also for links from outside, which may ask for a filter that has nothing to show. */
const changeFilter =
  (filter: LobbyFilter): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    if (!LobbySelectors.offeredFilters(state).includes(filter)) return;
    dispatch(uiLobbyFilterChange({ filter }));
    await dispatch(GameListThunks.fetchGamesByIds({ gameIds: [...new Set(gamesOfFilter[filter](state))] }));
    dispatch(uiLobbyFilterAllAssetsReceived({ filter }));
  };

const gamesOfFilter: Record<LobbyFilter, (state: RootState) => readonly number[]> = {
  all: () => [],
  highrollers: () => [],
  favourites: (state) => [
    ...selectUiLobbyGameFavourites(state).map(getGameIdFromFavourite),
    ...selectLastPlayedGames(state).map(({ gameId }) => gameId),
  ],
  jackpot: GameSelectors.gameListEntriesJackpotGameIds,
  special: (state) => LobbySelectors.specialGameIdsAndType(state).map(({ gameId }) => gameId),
};

const showFullGameList = (): AppThunk<Promise<void>> => async (dispatch) => {
  await dispatch(GameListThunks.fetchMissingGames());
  dispatch(uiLobbyFullGameListShow());
};

const switchLobbyMode =
  (isLobbyModeHighroller: boolean): AppThunk =>
  (dispatch) => {
    dispatch(uiLobbyModeHighroller({ isLobbyModeHighroller }));
    LocalStore.setBoolean("IS_LOBBY_MODE_HIGHROLLER", isLobbyModeHighroller);
  };

const showHighrollerOnboardingIfNotSeen = (): AppThunk => (dispatch, getState) => {
  if (selectHasSeenHighrollerOnboarding(getState())) return;
  dispatch(UiActions.showOverlay("highroller-levels-general-tutorial"));
};

export const LobbyThunks = {
  addFavourite,
  removeFavourite,
  restore,
  changeFilter,
  ...GameSearchThunks,
  showFullGameList,
  switchLobbyMode,
  showHighrollerOnboardingIfNotSeen,
};
