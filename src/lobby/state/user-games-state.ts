import { createSlice } from "@reduxjs/toolkit";
import type { UserGameRecord } from "#core/data/game-records.ts";
import type { RootState } from "#core/store/root-state.ts";

/** How far the player has come in each game, and which games are open for good. */
export interface UserGamesState {
  entitiesByGameId: Record<number, UserGameRecord>;
  unlockedGameIds: number[];
}

const initialState: UserGamesState = { entitiesByGameId: {}, unlockedGameIds: [] };

export const selectUnlockedGameIds = (state: RootState) => state.get("userGames").unlockedGameIds;
export const selectUserGameById =
  (gameId: number) =>
  (state: RootState): UserGameRecord | undefined =>
    state.get("userGames").entitiesByGameId[gameId];

export const UserGamesSlice = createSlice({ name: "userGames", initialState, reducers: {} });
