/*
 * Checks the distance to the next level of game 1, on a state that holds one user game and the
 * settings of the fixture.
 */
import { expect, it } from "vitest";
import { settingsFixture } from "#core/settings/settings-fixture.ts";
import { mapApiSettings } from "#core/settings/settings-records.ts";
import type { UserGameRecord } from "#lobby/state/game-records.ts";
import { lobbyOf } from "#lobby/state/lobby-fixture.ts";
import { selectProgressToNextLevel } from "./highroller-hooks.ts";

// Game 2's record says nothing about game 1, and level 3 is the highest, so both give an empty
// object. With a limit of 10, a result of 3 leaves 7 spins and 100 * 3 / 10 - 100 = -70 percent. A
// result of 30 meets the limit of 30.
it.each<{ userGame: UserGameRecord; progress: object }>([
  { userGame: { gameId: 2, result: 3 }, progress: {} },
  { userGame: { gameId: 1, highrollerLevel: 3, result: 5 }, progress: {} },
  {
    userGame: { gameId: 1, result: 3 },
    progress: { nextHighrollerLevel: 1, remainingSpinsForNextLevel: 7, percentToNextLevel: -70 },
  },
  {
    userGame: { gameId: 1, highrollerLevel: 2, result: 30 },
    progress: { nextHighrollerLevel: 3, remainingSpinsForNextLevel: 0, percentToNextLevel: 0 },
  },
])("tells what is left to the next level: $progress", ({ userGame, progress }) => {
  const state = lobbyOf([])
    .update("settings", () => mapApiSettings(settingsFixture, "browser"))
    .update("userGames", (games) => ({ ...games, entitiesByGameId: { [userGame.gameId]: userGame } }));
  expect(selectProgressToNextLevel(state, 1)).toEqual(progress);
});
