/*
 * Keeps the player's record of each game by id, beside a list of the ids that are open for good. A
 * full answer from the server replaces the record, while news of points or of a level changes only
 * a record that is already there. The list of open games only grows: no reducer here takes an id
 * out.
 */
import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import type { UserGameRecord } from "./game-records.ts";

/** How far the player has come in each game, and which games are open for good. */
export interface UserGamesState {
  entitiesByGameId: Record<number, UserGameRecord>;
  unlockedGameIds: number[];
}

const initialState: UserGamesState = { entitiesByGameId: {}, unlockedGameIds: [] };

export const selectUnlockedGameIds = (state: RootState) => state.get("userGames").unlockedGameIds;
/**
 * Undefined until a record of the game has come in, so callers need a fallback.
 */
export const selectUserGameById =
  (gameId: number) =>
  (state: RootState): UserGameRecord | undefined =>
    state.get("userGames").entitiesByGameId[gameId];

export const UserGamesSlice = createSlice({
  name: "userGames",
  initialState,
  reducers: {
    receive(state, { payload }: PayloadAction<{ userGame: UserGameRecord; currentlyPlayingGameId: number }>) {
      const { userGame, currentlyPlayingGameId } = payload;
      const { gameId } = userGame;
      const storedResult = state.entitiesByGameId[gameId]?.result;
      // While a game is played, the app counts its points ahead of the server.
      const isAhead = gameId === currentlyPlayingGameId && storedResult;
      // Only the points are held back, the rest comes from the answer. Stored points of 0 count as
      // none, and the server's go in.
      state.entitiesByGameId[gameId] = isAhead ? { ...userGame, result: storedResult } : userGame;
      if (userGame.unlocked === "permanently") unlock(state, [gameId]);
    },
    // Touches nothing but the points of a known game, so its level stays.
    resultReceive(
      { entitiesByGameId },
      { payload: { userGame } }: PayloadAction<{ userGame: UserGameRecord }>,
    ) {
      const stored = entitiesByGameId[userGame.gameId];
      if (stored) stored.result = userGame.result;
      else entitiesByGameId[userGame.gameId] = userGame;
    },
    // Carries the new total, not an increase: 5 stored and 9 received makes 9.
    pointsGained(
      { entitiesByGameId },
      { payload }: PayloadAction<{ gameId: number; highrollerLevelPoints: number }>,
    ) {
      const stored = entitiesByGameId[payload.gameId];
      if (stored) stored.result = payload.highrollerLevelPoints;
    },
    // Level and points change in one step, so no selector sees the new level with the old level's
    // points.
    highrollerLevelReached(
      { entitiesByGameId },
      { payload }: PayloadAction<{ gameId: number; highrollerLevel: number }>,
    ) {
      const stored = entitiesByGameId[payload.gameId];
      if (stored) Object.assign(stored, { highrollerLevel: payload.highrollerLevel, result: 0 });
    },
    /** From the list of purchases. */
    deprecatedUnlockedGamesReceive(state, { payload }: PayloadAction<{ unlockedGameIds: number[] }>) {
      unlock(state, payload.unlockedGameIds);
    },
  },
});

/**
 * Changes the list in place, which is allowed only on the draft that a reducer gets. Ids already
 * listed are skipped, also when one comes twice in `gameIds`.
 */
function unlock({ unlockedGameIds }: UserGamesState, gameIds: readonly number[]) {
  for (const gameId of gameIds) if (!unlockedGameIds.includes(gameId)) unlockedGameIds.push(gameId);
}
