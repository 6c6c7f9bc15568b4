import { path, returnCachedResponseIfAvailable, sendRequest } from "#core/api/request.ts";
import type { ApiGame, ApiGameListEntry, ApiGameVersion, ApiUserGame } from "#core/data/game-records.ts";
import type { UiThemeRecord } from "#core/data/promotion-records.ts";
import type { ApiGameFeature } from "../game-features/game-feature-records.ts";

interface GameErrorReport {
  /** The game had finished loading. */
  didLoad: boolean;
  gameVersionId?: number;
  slotClientVersion?: string | null;
  highrollerLevel?: number;
}

export const lobbyApi = {
  fetchGameList: () =>
    sendRequest<{ gameList: { id: number }; gameListEntries: ApiGameListEntry[] }>(
      "GET",
      path`v2/game_lists/current`,
    ),

  /** Asks only when the game has changed since it was last fetched. */
  fetchGame: (request: {
    gameId: number;
    shouldFetchPrice: boolean;
    lastUpdatedAt?: string | null;
    /** The one in which the player's store sells. */
    currency?: string;
  }) =>
    returnCachedResponseIfAvailable<{ game: ApiGame; gameVersions: ApiGameVersion[] }>({
      endpoint: path`v2/games/${request.gameId}`,
      query: request.shouldFetchPrice ? { withPrice: true, currency: request.currency } : {},
      lastUpdatedAt: request.lastUpdatedAt,
    }),

  /** Asks only when the feature has changed since it was last fetched. */
  fetchGameFeature: (gameFeatureId: number, lastUpdatedAt?: string | null) =>
    returnCachedResponseIfAvailable<{ gameFeature: ApiGameFeature }>({
      endpoint: path`v2/game_features/${gameFeatureId}`,
      lastUpdatedAt,
    }),

  fetchUserGame: (gameId: number) =>
    sendRequest<{ userGame: ApiUserGame }>("GET", path`v2/games/${gameId}/user_game`),

  /** The games that this kind of device can't run. */
  fetchGameBlacklistings: (deviceModel: string, osVersion: string) =>
    sendRequest<{ gameIds: number[] }>("GET", path`v2/game_blacklistings`, { deviceModel, osVersion }),

  searchGames: (search: { searchTerm: string; gameListId: number; page: number }) =>
    sendRequest<{ gameSearchResults: { gameId: number }[]; totalCount: number }>(
      "GET",
      path`v2/game_lists/${search.gameListId}/search`,
      { searchTerm: search.searchTerm, page: search.page },
    ),

  /** How the lobby is dressed up today. */
  fetchUiTheme: () => sendRequest<{ uiTheme: UiThemeRecord | null }>("GET", path`v2/ui_themes/current`),

  reportGameError: (gameId: number, error: Error, report: GameErrorReport) =>
    sendRequest("POST", path`v2/games/${gameId}/errors`, { ...report, message: error.message }),
};
