/*
 * Feeds plain actions to the slice's reducer, without a store, and checks whose points win and
 * what happens to games without a record.
 */
import { expect, it } from "vitest";
import { UserGamesSlice } from "./user-games-state.ts";

const { reducer, actions } = UserGamesSlice;
const { receive, pointsGained, highrollerLevelReached } = actions;

it("trusts its own count of points in the game that is played, and the server's in any other", () => {
  const stored = reducer(
    undefined,
    receive({ userGame: { gameId: 7, result: 5 }, currentlyPlayingGameId: -1 }),
  );
  const answer = { gameId: 7, result: 3, highrollerLevel: 1 };
  const after = (currentlyPlayingGameId: number) =>
    reducer(stored, receive({ userGame: answer, currentlyPlayingGameId })).entitiesByGameId[7];
  // 5 points were stored and 3 came: the running game keeps its 5 but takes level 1 from the
  // answer.
  expect(after(7)).toEqual({ ...answer, result: 5 });
  expect(after(8)).toEqual(answer);
});

it("begins each high-roller level without points, and knows nothing of games it was not told of", () => {
  const unknown = [
    pointsGained({ gameId: 7, highrollerLevelPoints: 9 }),
    highrollerLevelReached({ gameId: 7, highrollerLevel: 1 }),
  ];
  expect(unknown.reduce(reducer, undefined)?.entitiesByGameId).toEqual({});

  const userGame = { gameId: 7, unlocked: "permanently", result: 5 };
  // Received twice, to show that id 7 is listed as unlocked only once.
  const known = [
    receive({ userGame, currentlyPlayingGameId: -1 }),
    receive({ userGame, currentlyPlayingGameId: -1 }),
  ];
  // The points go from 5 to 9, and the new level then sets them to 0.
  expect([...known, ...unknown].reduce(reducer, undefined)).toEqual({
    entitiesByGameId: { 7: { ...userGame, highrollerLevel: 1, result: 0 } },
    unlockedGameIds: [7],
  });
});
