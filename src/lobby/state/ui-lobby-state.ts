import { createSlice } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";

export type LobbyFilter = "all" | "favourites" | "jackpot" | "special" | "highrollers";

/** A game, or one high-roller level of it. */
export type FavouriteEntry = number | { gameId: number; highrollerLevel: number };

export interface GameSearch {
  searchTerm?: string;
  isLoadingAssets: boolean;
  /** In the server's order. */
  results: { gameId: number }[];
  /** The last page whose games are loaded, from 1. */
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
  shouldShowFullGameList: false,
  lobbyLastScrollLeft: 0,
  isLobbyModeHighroller: false,
  hasSeenHighrollerOnboarding: false,
};

export const selectUiLobby = (state: RootState) => state.get("uiLobby");

export const UiLobbySlice = createSlice({ name: "uiLobby", initialState, reducers: {} });
