/*
 * Climbs from level 1 to 1998 in usual play and in each high-roller level, checking that the
 * ladder of bets changes only by growing at its upper end.
 */
import { expect, it } from "vitest";
import { betsBetween } from "../lobby/bet-ladder.ts";
import { betLimitsOf } from "./levels.ts";

it.each([0, 1, 2, 3])(
  "adds higher bets with each level, and leaves the others: high-roller level %d",
  (highroller) => {
    let bets: number[] = [];
    for (let level = 1; level <= 1998; level++) {
      const { minBet, maxBet } = betLimitsOf(level, highroller);
      const before = bets;
      bets = betsBetween(minBet, maxBet);
      expect(bets.slice(0, before.length)).toEqual(before);
      // A limit that is no step of the ladder would fail here.
      expect([bets[0], bets.at(-1), betsBetween(minBet, 2 * maxBet).at(-1)]).toEqual([
        minBet,
        maxBet,
        2 * maxBet,
      ]);
    }
  },
);
