import { path, returnCachedResponseIfAvailable, sendRequest } from "#core/api/request.ts";
import { isList, isNullable, isNumber, isOptional, isRecordOf } from "#core/utils/shapes.ts";
import type { ApiGameFeature } from "../game-features/game-feature-records.ts";
import type { UiThemeRecord } from "../theme/ui-theme-records.ts";
import type { ApiGame, ApiGameListEntry, ApiGameVersion, ApiUserGame } from "./game-records.ts";

interface GameErrorReport {
  /** The game had finished loading. */
  didLoad: boolean;
  gameVersionId?: number;
  slotClientVersion?: string | null;
  highrollerLevel?: number;
}

export const lobbyApi = {
  fetchGameList: () =>
    sendRequest(
      "GET",
      path`v2/game_lists/current`,
      {},
      { gameList: isRecordOf<{ id: number }>, gameListEntries: isList<ApiGameListEntry> },
    ),

  /** Asks only when the game has changed since it was last fetched. */
  fetchGame: (request: {
    gameId: number;
    shouldFetchPrice: boolean;
    lastUpdatedAt?: string | null;
    /** The one in which the player's store sells. */
    currency?: string;
  }) =>
    returnCachedResponseIfAvailable({
      endpoint: path`v2/games/${request.gameId}`,
      query: request.shouldFetchPrice ? { withPrice: true, currency: request.currency } : {},
      lastUpdatedAt: request.lastUpdatedAt,
      needs: { game: isRecordOf<ApiGame>, gameVersions: isList<ApiGameVersion> },
    }),

  /** Asks only when the feature has changed since it was last fetched. */
  fetchGameFeature: (gameFeatureId: number, lastUpdatedAt?: string | null) =>
    returnCachedResponseIfAvailable({
      endpoint: path`v2/game_features/${gameFeatureId}`,
      lastUpdatedAt,
      needs: { gameFeature: isRecordOf<ApiGameFeature> },
    }),

  fetchUserGame: (gameId: number) =>
    sendRequest("GET", path`v2/games/${gameId}/user_game`, {}, { userGame: isRecordOf<ApiUserGame> }),

  /** The games that this kind of device can't run. */
  fetchGameBlacklistings: (deviceModel: string, osVersion: string) =>
    sendRequest("GET", path`v2/game_blacklistings`, { deviceModel, osVersion }, { gameIds: isList<number> }),

  searchGames: (search: { searchTerm: string; gameListId: number; page: number }) =>
    sendRequest(
      "GET",
      path`v2/game_lists/${search.gameListId}/search`,
      { searchTerm: search.searchTerm, page: search.page },
      { gameSearchResults: isList<{ gameId: number }>, totalCount: isNumber },
    ),

  /** How the lobby is dressed up today. */
  fetchUiTheme: () =>
    sendRequest(
      "GET",
      path`v2/ui_themes/current`,
      {},
      { uiTheme: isOptional(isNullable(isRecordOf<UiThemeRecord>)) },
    ),

  reportGameError: (gameId: number, error: Error, report: GameErrorReport) =>
    sendRequest("POST", path`v2/games/${gameId}/errors`, { ...report, message: error.message }),
};
