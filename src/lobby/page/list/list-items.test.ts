import { expect, it } from "vitest";
import type { LinkedSeriesName } from "../../state/game-records.ts";
import { gameOf } from "../../state/lobby-fixture.ts";
import type { LobbyGame } from "../../state/lobby-records.ts";
import { buildListItems, countToFullColumn, splitItems } from "./list-items.ts";

const kinds: Record<string, { bigIcon: boolean; linkedSeriesName?: LinkedSeriesName }> = {
  s: { bigIcon: false },
  B: { bigIcon: true },
  p: { bigIcon: true, linkedSeriesName: "prismVault" },
  r: { bigIcon: true, linkedSeriesName: "runeVault" },
};

/** A letter for each card: small, Big, or of one of two series. */
const cardsOf = (letters: string): LobbyGame[] =>
  [...letters].map((letter, index) => ({ ...gameOf(index + 1), gameMode: "default", ...kinds[letter] }));

/** The games of each item, and how its cards are shaped. */
const draw = (letters: string) =>
  buildListItems(cardsOf(letters)).items.map(({ linkedSeriesName, cards }) =>
    [
      linkedSeriesName,
      ...cards.map(
        ({ game, gameCardType, hideJackpotBadge }) =>
          `${game.id} ${gameCardType}${hideJackpotBadge ? " plain" : ""}`,
      ),
    ]
      .filter(Boolean)
      .join(", "),
  );

it("keeps the games of a series together, and two runs of one series apart", () => {
  expect(draw("sBppspr")).toEqual([
    "1 default",
    "2 big",
    "prismVault, 3 linked-jackpot-portrait, 4 linked-jackpot-portrait",
    "5 default",
    "prismVault, 6 big",
    "runeVault, 7 big",
  ]);
  expect(draw("rrrr")).toEqual([
    "runeVault, 1 linked-jackpot-portrait, 2 linked-jackpot-square, 3 linked-jackpot-square plain, 4 linked-jackpot-portrait",
  ]);
});

it.each([
  ["ssssssssssssss", 10, 10],
  ["ssssssssssssss", 11, 12],
  // After an odd number of small cards no column counts as full until the next small one.
  ["sssBBsss", 4, 6],
  // No column is full any more: the cut is one game earlier.
  ["sssBBB", 4, 3],
  // A series counts as many cells as it has columns.
  ["spppss", 5, 5],
])("cuts %s, of which %i games shall show, after %i", (letters, wanted, shown) => {
  const list = buildListItems(cardsOf(letters));
  const count = countToFullColumn(list, wanted);
  expect(count).toBe(shown);
  const { first, rest } = splitItems(list.items, count);
  const gameIds = [...first, ...rest].flatMap(({ cards }) => cards.map(({ game }) => game.id));
  expect(gameIds).toEqual(cardsOf(letters).map(({ id }) => id));
  expect(first.flatMap(({ cards }) => cards)).toHaveLength(shown);
});

it("leaves a series whole where the list is cut", () => {
  const list = buildListItems(cardsOf("ssppppss"));
  const { first, rest } = splitItems(list.items, 4);
  expect([first, rest].map((part) => part.flatMap(({ cards }) => cards).length)).toEqual([6, 2]);
});
