import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import type { GameListEntryRecord, GameRecord } from "./game-records.ts";

/** The games: which of them the server offers this player, and all that is known of each. */
export interface GamesState {
  gameListId?: number;
  /** By game id, like all the others. */
  listEntries: Record<number, GameListEntryRecord>;
  /** Loaded one by one: a listed game may be missing here. */
  entities: Record<number, GameRecord>;
  /** Games that this kind of device must not run. */
  blacklistedGameIds: number[];
}

const initialState: GamesState = { listEntries: {}, entities: {}, blacklistedGameIds: [] };

export const selectGameById =
  (gameId: number) =>
  (state: RootState): GameRecord | undefined =>
    state.get("game").entities[gameId];
export const selectGameListEntryById =
  (gameId: number) =>
  (state: RootState): GameListEntryRecord | undefined =>
    state.get("game").listEntries[gameId];
export const selectGameListEntries = (state: RootState) => state.get("game").listEntries;
export const selectGamesEntities = (state: RootState) => state.get("game").entities;
/** The lobby has something to show. */
export const selectHasListedGames = (state: RootState) => {
  const { listEntries, entities } = state.get("game");
  return Object.values(listEntries).some(({ gameId }) => entities[gameId]);
};
export const selectGameListId = (state: RootState) => state.get("game").gameListId;
export const selectBlacklistedGameIds = (state: RootState) => state.get("game").blacklistedGameIds;

export const GameListSlice = createSlice({
  name: "game",
  initialState,
  reducers: {
    launchedGameListReceive(
      state,
      { payload }: PayloadAction<{ gameListId: number; launchedGameListEntries: GameListEntryRecord[] }>,
    ) {
      state.gameListId = payload.gameListId;
      state.listEntries = Object.fromEntries(
        payload.launchedGameListEntries.map((entry) => [entry.gameId, entry]),
      );
    },
    gameReceive({ entities }, { payload }: PayloadAction<{ game: GameRecord }>) {
      entities[payload.game.id] = payload.game;
    },
    /** The game couldn't be loaded. It goes only when the server doesn't have it any more, not for any other trouble. */
    gameReset({ entities }, { payload }: PayloadAction<{ gameId: number; hasServerRefused: boolean }>) {
      if (payload.hasServerRefused) delete entities[payload.gameId];
    },
    gameBlacklistingsReceive(state, { payload }: PayloadAction<{ gameBlacklistings: number[] }>) {
      state.blacklistedGameIds = payload.gameBlacklistings;
    },
  },
});
