/** Loads the list of games, and each game when somebody wants it. What fails is left as it was. */
import { ApiClient } from "#core/api/api-client.ts";
import { isApiError } from "#core/api/request.ts";
import { selectLobbyInitialRenderedGamesCount } from "#core/settings/settings-state.ts";
import { FirstScreen } from "#core/start/first-screen.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { readServerTime } from "#core/time/server-dates.ts";
import { pluck, replaceToken } from "#core/utils/app-utils.ts";
import { PromiseQueue } from "#core/utils/promise-queue.ts";
import { cacheImage } from "#device/images/image-cache.ts";
import { ImageCachePaths } from "#device/images/image-cache-paths.ts";
import { CurrentGameSelectors } from "#game/session/current-game-selectors.ts";
import { selectGameSessionHighrollerLevel } from "#game/session/game-play-state.ts";
import { doOverlaysContainGameIntro } from "#overlays/ui-selectors.ts";
import {
  type GameListEntryRecord,
  type GameRecord,
  mapApiGame,
  mapApiGameListEntry,
  mapApiGameVersion,
} from "./game-records.ts";
import {
  GameListSlice,
  selectGameById,
  selectGameListEntries,
  selectGameListEntryById,
  selectGamesEntities,
  selectHasListedGames,
} from "./game-state.ts";
import { GameVersionsSlice } from "./game-versions-state.ts";
import { uiLobbyFilterAllAssetsReceived } from "./ui-lobby-actions.ts";
import { selectUiLobbyShouldShowFullGameList } from "./ui-lobby-state.ts";
import { UserGameThunks } from "./user-game-thunks.ts";

const { launchedGameListReceive, gameReceive, gameReset, gameBlacklistingsReceive } = GameListSlice.actions;

/** Settles once the games are there that the player sees first. Rejects when it would stay empty. */
const fetchLaunchedGameList = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  try {
    const [failure] = await dispatch(loadLaunchedGameList());
    if (failure) throw failure;
  } catch (error) {
    if (!selectHasListedGames(getState())) throw error;
  }
};

const loadListEntries = (): AppThunk<Promise<GameListEntryRecord[]>> => async (dispatch) => {
  const { gameList, gameListEntries } = await ApiClient.fetchGameList();
  const now = ApiClient.getServerDate();
  const launched = gameListEntries
    .filter(({ launchDate }) => readServerTime(launchDate) < now)
    .map(mapApiGameListEntry);
  dispatch(launchedGameListReceive({ gameListId: gameList.id, launchedGameListEntries: launched }));
  return launched;
};

const loadLaunchedGameList = (): AppThunk<Promise<unknown[]>> => async (dispatch, getState) => {
  const launched = await dispatch(loadListEntries());
  const count = selectUiLobbyShouldShowFullGameList(getState())
    ? launched.length
    : selectLobbyInitialRenderedGamesCount(getState());
  // The games of a series stand together, so all of them are needed.
  const wanted = launched.filter(({ linkedSeriesName }, place) => place < count || linkedSeriesName);
  const { inView, others } = splitByView(wanted);
  const first = dispatch(fetchGamesByIds({ gameIds: inView }));
  Promise.all([first, dispatch(fetchGamesByIds({ gameIds: others }))]).then((errors) => {
    const areGamesMissing = errors.flat().length > 0;
    dispatch(uiLobbyFilterAllAssetsReceived({ filter: "all", areGamesMissing }));
  });
  return first;
};

/** These fill the widest screen. */
const GAMES_IN_VIEW = 12;

/** The ids of the games that the player sees at once, each series whole, and of those that may come a moment later. */
function splitByView(entries: readonly GameListEntryRecord[]) {
  const itemOf = ({ gameId, linkedSeriesName }: GameListEntryRecord) => linkedSeriesName ?? gameId;
  const byPriority = [...entries].sort((one, other) => other.priority - one.priority);
  const itemsInView = new Set(byPriority.slice(0, GAMES_IN_VIEW).map(itemOf));
  const idsOf = (isInView: boolean) =>
    byPriority.filter((entry) => itemsInView.has(itemOf(entry)) === isInView).map(({ gameId }) => gameId);
  return { inView: idsOf(true), others: idsOf(false) };
}

interface GamesRequest {
  gameIds: readonly number[];
  isMission?: boolean;
  shouldFetchPrice?: boolean;
}

/**
 * Settles when every game has come or failed, with the errors of those that may still come.
 * A game that is there already is loaded anew.
 */
const fetchGamesByIds =
  ({ gameIds, ...details }: GamesRequest): AppThunk<Promise<unknown[]>> =>
  async (dispatch) => {
    const errors = await Promise.all(gameIds.map((gameId) => dispatch(fetchGame(gameId, details))));
    return errors.filter((error) => error !== undefined);
  };

const fetchGame =
  (
    gameId: number,
    { isMission = false, shouldFetchPrice = false }: Omit<GamesRequest, "gameIds">,
  ): AppThunk<Promise<unknown>> =>
  async (dispatch, getState) => {
    const listEntry = selectGameListEntryById(gameId)(getState());
    try {
      const answer = await ApiClient.fetchGame({
        gameId,
        shouldFetchPrice,
        lastUpdatedAt: listEntry?.gameUpdatedAt,
        currency: getState().get("shop").get("providerCurrency"),
      });
      const factor = selectSystem(getState()).display?.imageFactor;
      const loaded = mapApiGame(answer.game, factor, isMission, listEntry);
      const game = shouldFetchPrice ? loaded : withKnownPrice(loaded, getState());
      dispatch(gameReceive({ game }));
      const gameVersions = answer.gameVersions.map(mapApiGameVersion);
      dispatch(GameVersionsSlice.actions.gameVersionsReceive({ gameId: game.id, gameVersions }));
      dispatch(fetchExtras(game));
    } catch (error) {
      const hasServerRefused = isApiError(error) && error.status === 404;
      dispatch(gameReset({ gameId, hasServerRefused }));
      return hasServerRefused ? undefined : error;
    }
  };

/** Whoever looks at the game's offer doesn't lose it when the lobby loads its games anew. */
function withKnownPrice(game: GameRecord, state: RootState): GameRecord {
  const known = selectGameById(game.id)(state);
  return known ? { ...game, ...pluck(known, ["identifier", "amount", "currency", "vipPoints"]) } : game;
}

const extras = new PromiseQueue(3);

/** The lobby can do without at first. They come a few at a time, so that they hold up nothing that the player looks at. */
const fetchExtras =
  ({ id, iconSquareUrl }: GameRecord): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await FirstScreen.isThere();
    await extras.enqueue(id, () => dispatch(UserGameThunks.fetchUserGame(id)));
    if (!iconSquareUrl) return;
    const cachePath = replaceToken(ImageCachePaths.GAME_ICON, "gameId", id);
    await extras.enqueue(id, () => cacheImage(iconSquareUrl, cachePath)).catch(() => {});
  };

/** The server has changed the places of these games in the list, or their levels. Without an answer they keep the old ones. */
const refreshListedGames =
  (gameIds: readonly number[]): AppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      await dispatch(loadListEntries());
      await dispatch(fetchGamesByIds({ gameIds }));
    } catch {}
  };

const fetchMissingGames = (): AppThunk<Promise<unknown[]>> => (dispatch, getState) => {
  const games = selectGamesEntities(getState());
  const gameIds = Object.keys(selectGameListEntries(getState())).map(Number);
  return dispatch(fetchGamesByIds({ gameIds: gameIds.filter((gameId) => !games[gameId]) }));
};

const refreshGameBlacklistings = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { model = "", osVersion = "" } = selectSystem(getState());
  try {
    const { gameIds } = await ApiClient.fetchGameBlacklistings(model, osVersion);
    dispatch(gameBlacklistingsReceive({ gameBlacklistings: gameIds }));
  } catch {}
};

/** Tells the server that the game in play has failed. */
const submitGameErrorReport =
  (error: Error): AppThunk<Promise<void>> =>
  async (_, getState) => {
    const state = getState();
    const game = CurrentGameSelectors.currentlyPlaying(state);
    if (!game) return;
    const version = CurrentGameSelectors.currentlyPlayingGameVersion(state);
    try {
      await ApiClient.reportGameError(game.id, error, {
        didLoad: !doOverlaysContainGameIntro(state),
        gameVersionId: version?.id,
        slotClientVersion: version?.slotClientVersion,
        highrollerLevel: selectGameSessionHighrollerLevel(state),
      });
    } catch {}
  };

export const GameListThunks = {
  fetchLaunchedGameList,
  fetchGamesByIds,
  fetchMissingGames,
  refreshListedGames,
  refreshGameBlacklistings,
  submitGameErrorReport,
};
