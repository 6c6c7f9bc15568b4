/*
 * Checks how the running game's win is merged into the player's stored list. Each case builds a
 * state through the root reducer, puts in a list and a session win, and compares the whole result,
 * order included.
 */
import { expect, it } from "vitest";
import { rootReducer } from "#app/lists/root-reducer.ts";
import { enterSomeGame } from "#game/session/enter-fixture.ts";
import { currentUserReceive } from "./current-user-actions.ts";
import type { BiggestWinRecord } from "./profile-records.ts";
import { selectBiggestWins } from "./profile-selectors.ts";

/**
 * Games are numbered from 11: `wins(5, 4, 2)` belongs to games 11, 12 and 13. The cases need the
 * entered game to have another id.
 */
const wins = (...credits: number[]): BiggestWinRecord[] =>
  credits.map((each, index) => ({ credits: each, gameId: 11 + index }));
const here = (credits: number) => ({ credits, gameId: enterSomeGame.payload.gameId });

// In turn: a better win replaces the game's old one, moves to the front, or is ignored when
// smaller; a new game is added, pushes out the last, or falls off as fourth; no win changes
// nothing.
it.each([
  { list: [...wins(500), here(300)], win: 400, expected: [...wins(500), here(400)] },
  { list: [...wins(500), here(300)], win: 600, expected: [here(600), ...wins(500)] },
  { list: [...wins(500), here(300)], win: 200, expected: [...wins(500), here(300)] },
  { list: wins(500, 300), win: 100, expected: [...wins(500, 300), here(100)] },
  { list: wins(5, 4, 2), win: 3, expected: [...wins(5, 4), here(3)] },
  { list: wins(5, 4, 2), win: 1, expected: wins(5, 4, 2) },
  { list: wins(500), win: undefined, expected: wins(500) },
])("puts a win of $win in the running game among the player's biggest", ({ list, win, expected }) => {
  // The id must equal the key under which the profile is stored below.
  const user = { id: 7, supportId: "Q7", levelId: 1, credits: 0, tickets: 0 };
  const state = [currentUserReceive({ user, userDevice: {} }), enterSomeGame]
    .reduce(rootReducer, rootReducer(undefined, { type: "START" }))
    .set("playerProfiles", { 7: { userProfile: { userId: 7, levelId: 1 }, biggestWins: list } })
    .update("gameStatistics", (statistics) => statistics.set("biggestSessionWin", win));
  expect(selectBiggestWins(state)).toEqual(expected);
});
