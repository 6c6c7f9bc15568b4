/*
 * Plays one session from its first bet to its end and compares all the news it sends, in order,
 * with a fixed list. Refused bets and credits set by hand must leave no trace there.
 */
import { expect, it } from "vitest";
import { createWorld } from "../world.ts";
import { catalogue } from "./game-catalogue.ts";
import type { GameSession } from "./game-sessions.ts";

it("takes bets for experience and pays wins, also of a game that ends early, and tells the player each time", () => {
  const { gameSessions, news, players } = createWorld();
  const told: unknown[] = [];
  news.on("NEWS", (_player, event, payload) => told.push({ event, ...payload }));
  const { player } = players.logIn("phone", "en");
  const session: GameSession = {
    token: "a",
    player,
    game: catalogue[0] as GameSession["game"],
    deviceIdentifier: "phone",
    highrollerLevel: 0,
    bets: { minBet: 50, maxBet: 500 },
    hasBegun: false,
    wasOffered: false,
    uncollectedWin: 0,
  };
  gameSessions.begin(session);
  player.levelXp = 40;

  gameSessions.placeBet(session, 50);
  // NaN fails both comparisons of the range check, which is negated, so it is refused like 49 and
  // 501.
  for (const bet of [49, 501, Number.NaN]) expect(() => gameSessions.placeBet(session, bet)).toThrow();
  player.user.credits = 499;
  expect(() => gameSessions.placeBet(session, 500)).toThrow();
  player.user.credits = 1000;
  gameSessions.placeBet(session, 500);
  // The second bet raised the level, and placeBet works out the limits anew after each bet.
  expect(session.bets.maxBet).toBeGreaterThan(500);

  // Ending pays 500 + 300 = 800 and empties uncollectedWin, so the collect after it pays and tells
  // nothing.
  session.uncollectedWin += 300;
  gameSessions.end(session);
  gameSessions.collect(session);
  expect(told).toEqual([
    { event: "credits", credits: 49_950 },
    { event: "experience_updated", data: { xp: 59 } },
    { event: "game_event_aggregator_updated", targetType: "PiggyBank" },
    { event: "credits", credits: 500 },
    { event: "experience_updated", data: { xp: 19 } },
    { event: "level_up" },
    { event: "game_event_aggregator_updated", targetType: "PiggyBank" },
    { event: "credits", credits: 800 },
  ]);
  expect(gameSessions.withToken("a")).toBeUndefined();
});
