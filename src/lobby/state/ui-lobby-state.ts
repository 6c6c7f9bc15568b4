import { createReducer } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import { GamePlayActions } from "#game/session/game-play-actions.ts";
import type { FavouriteEntry, LobbyFilter } from "./lobby-records.ts";
import {
  uiLobbyFavouriteAdd,
  uiLobbyFavouriteRemove,
  uiLobbyFilterAllAssetsReceived,
  uiLobbyFilterChange,
  uiLobbyFullGameListShow,
  uiLobbyHighrollerOnboardingSeen,
  uiLobbyLastScrollLeftUpdate,
  uiLobbyModeHighroller,
  uiLobbyRestore,
  uiLobbySearchGamesAssetsLoaded,
  uiLobbySearchGamesFetchReceive,
  uiLobbySearchGamesFetchStart,
} from "./ui-lobby-actions.ts";

export interface GameSearch {
  searchTerm?: string;
  isLoadingAssets: boolean;
  /** In the server's order. */
  results: { gameId: number }[];
  /** The last page whose games are loaded, from 1. After a search that got no answer it is 0. */
  page: number;
  totalCount?: number;
}

/** How the player has set up the lobby. */
export interface UiLobbyState {
  /** Oldest first. */
  gameFavourites: FavouriteEntry[];
  selectedFilter: LobbyFilter;
  gameSearch: GameSearch;
  /** The games of a filter have been loaded once. */
  finishedLoadingAssetsForFilter: Record<LobbyFilter, boolean>;
  /** At the last time not all games of a filter could be loaded. */
  areGamesMissingInFilter: Partial<Record<LobbyFilter, boolean>>;
  /** The first part of the list was not enough. */
  shouldShowFullGameList: boolean;
  /** Where the list stood when the player left it. */
  lobbyLastScrollLeft: number;
  isLobbyModeHighroller: boolean;
  hasSeenHighrollerOnboarding: boolean;
}

const initialState: UiLobbyState = {
  gameFavourites: [],
  selectedFilter: "all",
  gameSearch: { isLoadingAssets: false, results: [], page: 1 },
  finishedLoadingAssetsForFilter: {
    all: true,
    favourites: false,
    jackpot: false,
    special: false,
    highrollers: false,
  },
  areGamesMissingInFilter: {},
  shouldShowFullGameList: false,
  lobbyLastScrollLeft: 0,
  isLobbyModeHighroller: false,
  hasSeenHighrollerOnboarding: false,
};

const selectUiLobby = (state: RootState) => state.get("uiLobby");

export const selectUiLobbyGameFavourites = (state: RootState) => selectUiLobby(state).gameFavourites;
export const selectUiLobbySelectedFilter = (state: RootState) => selectUiLobby(state).selectedFilter;
export const selectUiLobbyLastScrollLeft = (state: RootState) => selectUiLobby(state).lobbyLastScrollLeft;
export const selectUiLobbyShouldShowFullGameList = (state: RootState) =>
  selectUiLobby(state).shouldShowFullGameList;
export const selectUiLobbyFinishedLoadingAssetsForFilter = (state: RootState) =>
  selectUiLobby(state).finishedLoadingAssetsForFilter;
export const selectUiLobbyAreGamesMissingInFilter = (filter: LobbyFilter) => (state: RootState) =>
  selectUiLobby(state).areGamesMissingInFilter[filter] ?? false;
export const selectUiLobbyGameSearch = (state: RootState) => selectUiLobby(state).gameSearch;
export const selectUiLobbySearchTerm = (state: RootState) => selectUiLobbyGameSearch(state).searchTerm;
export const selectUiLobbySearchResults = (state: RootState) => selectUiLobbyGameSearch(state).results;
/** As the player has set it; `LobbySelectors.isLobbyModeHighroller` tells whether it counts. */
export const selectUiLobbyIsLobbyModeHighroller = (state: RootState) =>
  selectUiLobby(state).isLobbyModeHighroller;
export const selectHasSeenHighrollerOnboarding = (state: RootState) =>
  selectUiLobby(state).hasSeenHighrollerOnboarding;

export const uiLobbyReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(uiLobbyRestore, (state, { payload }) => void Object.assign(state, payload))

    .addCase(uiLobbyFavouriteAdd, (state, { payload: { gameId, highrollerLevel } }) => {
      state.gameFavourites.push(highrollerLevel === undefined ? gameId : { gameId, highrollerLevel });
    })
    .addCase(uiLobbyFavouriteRemove, (state, { payload: { gameId, highrollerLevel = 0 } }) => {
      state.gameFavourites = state.gameFavourites.filter((favourite) => {
        // A plain id stands for the game without a level.
        const entry = typeof favourite === "number" ? { gameId: favourite, highrollerLevel: 0 } : favourite;
        return entry.gameId !== gameId || entry.highrollerLevel !== highrollerLevel;
      });
    })

    .addCase(uiLobbyFilterChange, (state, { payload }) => {
      state.selectedFilter = payload.filter;
    })
    .addCase(uiLobbyFilterAllAssetsReceived, (state, { payload }) => {
      state.finishedLoadingAssetsForFilter[payload.filter] = true;
      state.areGamesMissingInFilter[payload.filter] = payload.areGamesMissing;
    })
    .addCase(uiLobbyFullGameListShow, (state) => {
      state.shouldShowFullGameList = true;
    })
    .addCase(GamePlayActions.enter, (state) => {
      state.shouldShowFullGameList = false;
    })
    .addCase(uiLobbyLastScrollLeftUpdate, (state, { payload }) => {
      state.lobbyLastScrollLeft = payload.scrollLeft;
    })

    // Answers for a term that the player has replaced meanwhile count for nothing.
    .addCase(uiLobbySearchGamesFetchStart, ({ gameSearch }, { payload: { searchTerm, page } }) => {
      if (searchTerm !== gameSearch.searchTerm || page <= gameSearch.page) {
        gameSearch.results = [];
        gameSearch.totalCount = undefined;
      }
      gameSearch.searchTerm = searchTerm;
      gameSearch.isLoadingAssets = true;
    })
    .addCase(uiLobbySearchGamesFetchReceive, ({ gameSearch }, { payload }) => {
      if (payload.searchTerm !== gameSearch.searchTerm) return;
      // A term that was searched twice before its first answer is answered twice.
      const known = new Set(gameSearch.results.map(({ gameId }) => gameId));
      gameSearch.results.push(...payload.gameSearchResults.filter(({ gameId }) => !known.has(gameId)));
      gameSearch.totalCount = payload.totalCount;
      gameSearch.page = payload.page;
    })
    .addCase(uiLobbySearchGamesAssetsLoaded, ({ gameSearch }, { payload }) => {
      if (payload.searchTerm !== gameSearch.searchTerm) return;
      gameSearch.page = payload.page;
      gameSearch.isLoadingAssets = false;
    })

    .addCase(uiLobbyModeHighroller, (state, { payload }) => {
      state.isLobbyModeHighroller = payload.isLobbyModeHighroller;
    })
    .addCase(uiLobbyHighrollerOnboardingSeen, (state, { payload }) => {
      state.hasSeenHighrollerOnboarding = payload.hasSeenHighrollerOnboarding;
    });
});
