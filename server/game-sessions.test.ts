/*
 * Plays one session in a fresh world, without a server, and follows the balance through the news
 * that the player gets.
 */
import { expect, it } from "vitest";
import { catalogue } from "./game-catalogue.ts";
import type { GameSession } from "./game-sessions.ts";
import { createWorld } from "./world.ts";

it("takes bets from the balance and pays wins, also of a game that ends early, and tells the player each time", () => {
  const { gameSessions, news, players } = createWorld();
  const told: unknown[] = [];
  news.on("NEWS", (_player, event, payload) => told.push({ event, ...payload }));
  const { player } = players.logIn("phone", "en");
  const session: GameSession = {
    ...{ token: "a", player, game: catalogue[0] as GameSession["game"], deviceIdentifier: "phone" },
    ...{ bets: { minBet: 10, maxBet: 60_000 }, hasBegun: false, uncollectedWin: 0 },
  };
  gameSessions.begin(session);

  gameSessions.placeBet(session, 1000);
  // Below the least bet, above the highest, within the limits but more than the 49,000 left, and
  // no number at all.
  for (const bet of [9, 60_001, 49_001, Number.NaN]) {
    expect(() => gameSessions.placeBet(session, bet)).toThrow();
  }
  session.uncollectedWin += 300;
  gameSessions.end(session);
  gameSessions.collect(session);
  // The whole list is compared, so it also shows that refused bets send no news, and that
  // collecting after the end doesn't pay the 300 twice.
  expect(told).toEqual([
    { event: "credits", credits: 49_000 },
    { event: "credits", credits: 49_300 },
  ]);
  expect(gameSessions.withToken("a")).toBeUndefined();
});
