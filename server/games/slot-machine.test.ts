/*
 * Checks the machine in two ways: `winsOf` against fixed grids with their exact wins, and
 * `playSpin` over a long run whose share of winnings must stay within bounds.
 */
import { expect, it } from "vitest";
import { chances } from "#assets/pictures/drawing/random.ts";
import { areUnderWay, FEATURES, FIRST_GRID, type FreeGames, playSpin, winsOf } from "./slot-machine.ts";

it.each([
  ["nothing before the first spin", FIRST_GRID, []],
  ["nothing", ["QHA", "KLR", "HLT", "JRA", "KTQ"], []],
  [
    "with wilds, as far as the line goes on",
    ["QHA", "KWR", "LHT", "JWA", "KTQ"],
    [{ line: 0, symbol: "H", count: 4, credits: 900 }],
  ],
  ["not from the second reel on", ["QTA", "KHR", "LHT", "JHA", "KHQ"], []],
  ["for stars anywhere", ["QSA", "KRS", "LHT", "JSA", "KTQ"], [{ symbol: "S", count: 3, credits: 100 }]],
])("pays %s", (_, grid, wins) => {
  // At a bet of 50 each line plays for 5, so four H give 180 * 5 = 900.
  expect(winsOf(grid, 50)).toEqual(wins);
});

it.each(FEATURES)("gives back nearly all that is bet, in games with %s", (feature) => {
  const chance = chances(11);
  const draw = (places: number) => Math.floor(places * chance());
  const spins = 100_000;
  let won = 0;
  let freeGames: FreeGames | undefined;
  // Only paid spins count towards the end, while wins from free ones are added as well.
  for (let paid = 0; paid < spins; ) {
    if (!areUnderWay(freeGames)) paid += 1;
    const result = playSpin(10, feature, freeGames, draw);
    won += result.win;
    freeGames = result.freeGames;
  }
  const share = won / (10 * spins);
  expect(share).toBeGreaterThan(0.9);
  expect(share).toBeLessThan(1);
});
