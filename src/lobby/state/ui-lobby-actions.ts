/*
 * Names the events that change the lobby's state, with what each one carries to `uiLobbyReducer`.
 * A search goes through three of them in order, start, receive and assets loaded, and repeats its
 * term each time, so that the reducer can drop an answer to a term no longer current.
 */
import { createAction } from "@reduxjs/toolkit";
import type { FavouriteEntry, LobbyFilter } from "./lobby-records.ts";

interface Favourite {
  gameId: number;
  /**
   * Left out, the favourite is stored as the bare id, and a removal looks for level 0.
   */
  highrollerLevel?: number;
}

/** Where a search stands. */
interface SearchPage {
  searchTerm: string;
  /** From 1. */
  page: number;
}

export const uiLobbyFavouriteAdd = createAction<Favourite>("UI_LOBBY_FAVOURITE_ADD");
export const uiLobbyFavouriteRemove = createAction<Favourite>("UI_LOBBY_FAVOURITE_REMOVE");
/**
 * Merged into the state, so fields not named here stay as they are.
 */
export const uiLobbyRestore = createAction<{
  gameFavourites: FavouriteEntry[];
  isLobbyModeHighroller: boolean;
  hasSeenHighrollerOnboarding: boolean;
}>("UI_LOBBY_RESTORE");

export const uiLobbyFilterChange = createAction<{ filter: LobbyFilter }>("UI_LOBBY_FILTER_CHANGE");
export const uiLobbyFilterAllAssetsReceived = createAction<{ filter: LobbyFilter; areGamesMissing: boolean }>(
  "UI_LOBBY_FILTER_ALL_ASSETS_RECEIVED",
);
export const uiLobbyFullGameListShow = createAction("UI_LOBBY_FULL_GAME_LIST_SHOW");
export const uiLobbyLastScrollLeftUpdate = createAction<{ scrollLeft: number }>(
  "UI_LOBBY_LAST_SCROLL_LEFT_UPDATE",
);

/**
 * With page 2 loaded, a start for page 3 keeps the results, while one for page 1 or another term
 * empties them.
 */
export const uiLobbySearchGamesFetchStart = createAction<SearchPage>("UI_LOBBY_SEARCH_GAMES_FETCH_START");
export const uiLobbySearchGamesFetchReceive = createAction<
  SearchPage & { gameSearchResults: { gameId: number }[]; totalCount: number }
>("UI_LOBBY_SEARCH_GAMES_FETCH_RECEIVE");
export const uiLobbySearchGamesAssetsLoaded = createAction<SearchPage>("UI_LOBBY_SEARCH_GAMES_ASSETS_LOADED");

export const uiLobbyModeHighroller = createAction<{ isLobbyModeHighroller: boolean }>(
  "UI_LOBBY_MODE_HIGHROLLER",
);
export const uiLobbyHighrollerOnboardingSeen = createAction<{ hasSeenHighrollerOnboarding: boolean }>(
  "UI_LOBBY_HIGHROLLER_ONBOARDING_SEEN",
);
