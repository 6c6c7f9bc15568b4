/*
 * Checks the order of the lobby's cards, first for the pairing of big and small ones alone, then
 * for a whole list built from entries, which ends in the same pairing.
 */
import { expect, it } from "vitest";
import { buildLobbyCardList, pairBigIcons, toCard } from "./lobby-cards.ts";
import { gameOf } from "./lobby-fixture.ts";

/** Small cards as small letters, big ones as capitals. */
const cardsOf = (letters: string) =>
  [...letters].map((letter) =>
    toCard(gameOf(letter.toLowerCase().charCodeAt(0), { title: letter }), "default", letter < "a"),
  );

// In aBc the a stands alone when B comes, so c moves up to join it. In abcD no small card is left
// to join c, so D goes before it.
it.each([
  ["abcd", "abcd"],
  ["abC", "abC"],
  ["aBc", "acB"],
  ["aBCde", "adBCe"],
  ["abcD", "abDc"],
  ["abcDE", "abDEc"],
  ["abab", "ab"],
])("lets big cards start at the top of a column: %s becomes %s", (cards, order) => {
  expect(
    pairBigIcons(cardsOf(cards))
      .map(({ title }) => title)
      .join(""),
  ).toBe(order);
});

it("shows the player's list with what can be played first and big, each level of a game on its own", () => {
  const games = [1, 2, 3, 4, 5, 6, 7].map((id) => toCard(gameOf(id), "default"));
  const entries = [
    { gameId: 1 },
    { gameId: 2, highrollerLevel: 0 },
    { gameId: 2, highrollerLevel: 2 },
    { gameId: 9 },
    ...[3, 4, 5, 6, 7].map((gameId) => ({ gameId })),
  ];
  // Game 9 has no card and drops out. The two levels of game 2 take two of the five big places, so
  // game 6 comes sixth and stays small.
  const cards = buildLobbyCardList(entries, games, new Set([2, 3, 4, 5, 6]));
  expect(cards.map(({ id, highrollerLevel, bigIcon }) => [id, highrollerLevel, bigIcon])).toEqual([
    [2, 0, true],
    [2, 2, true],
    [3, undefined, true],
    [4, undefined, true],
    [5, undefined, true],
    [6, undefined, false],
    [1, undefined, false],
    [7, undefined, false],
  ]);
});
