/*
 * Plays slot games over HTTP against one running server, with chance replaced by a queue of draws.
 * Each test enters with a new player who has 50,000 credits, spins or gambles, and compares the
 * answers and the player's credits with sums worked out by hand. The queue is shared by all tests,
 * so each must use up what it puts in, or the next one gets it.
 */
import { afterAll, beforeAll, expect, it, vi } from "vitest";
import { startGameServer } from "../listen.ts";
import { chance } from "./slot-rounds.ts";

/** What chance is about to bring. Without it the reels stop at their first places, which pay 580 for a bet of 50. */
const draws: number[] = [];
const THREE_STARS = [23, 22, 23, 0, 0];
const NOTHING = [3, 3, 3, 3, 3];
// This reaches the server because it runs in the same process and looks up chance.draw anew for
// each draw.
vi.spyOn(chance, "draw").mockImplementation(() => draws.shift() ?? 0);

let server: Awaited<ReturnType<typeof startGameServer>>;
beforeAll(async () => {
  server = await startGameServer();
});
afterAll(() => server.stop());

/** A player in a game whose free wins count three times, with all that the game asks. */
async function enterGame() {
  const { player, authenticationToken } = server.world.players.logIn(crypto.randomUUID(), "en");
  // The game's id decides its feature, so with another id the threefold sums below may not hold.
  const granted = await fetch(`${server.address}/v2/game_lists/1/games/3/sessions`, {
    method: "POST",
    headers: { Authorization: `Bearer ${authenticationToken}` },
    body: JSON.stringify({ gameVersionId: 1003, highrollerLevel: 0 }),
  });
  const { session } = (await granted.json()).game_session.launch_parameters;
  let step = 0;
  // Gives the parsed answer, or the bare status if it isn't 200, so that refusals can be compared
  // with 422.
  const ask = async (path: string, body?: object) => {
    const response = await fetch(`${server.address}/v2/slots/${session}${path}`, {
      method: body ? "POST" : "GET",
      body: JSON.stringify(body),
    });
    return response.status === 200 ? response.json() : response.status;
  };
  await ask("");
  return {
    ask,
    player,
    credits: () => player.user.credits,
    // A new number each time, or the server would repeat its last answer instead of playing.
    spin: (bet: number) => ask("/spin", { step: ++step, bet }),
    gamble: () => ask("/gamble", { step: ++step }),
  };
}

it("takes the bet with the spin, and pays the win once, when the game collects it", async () => {
  const { ask, credits, spin } = await enterGame();
  expect(await spin(50)).toMatchObject({ balance: 49_950, win: 580 });
  expect(credits()).toBe(49_950);
  await ask("/collect", {});
  expect(await ask("/collect", {})).toEqual({ balance: 50_530 });
});

it("pays with the next spin what the game has not collected", async () => {
  const { credits, spin } = await enterGame();
  await spin(50);
  draws.push(...NOTHING);
  await spin(100);
  expect(credits()).toBe(50_430);
});

it("gives a game that asks again the same result, without another bet, and the credits as they are now", async () => {
  const { ask, player } = await enterGame();
  draws.push(...NOTHING);
  const first = await ask("/spin", { step: 1, bet: 50 });
  player.user.credits += 1000;
  expect(await ask("/spin", { step: 1, bet: 50 })).toEqual({ ...first, balance: 50_950 });
});

it("refuses bets that the player may not make, and gambles without a win", async () => {
  const { credits, spin, gamble } = await enterGame();
  // Only 7 fails the division by 5; the others get as far as placeBet. NaN becomes null in JSON
  // and arrives as 0.
  expect([await spin(505), await spin(0), await spin(-50), await spin(7), await spin(Number.NaN)]).toEqual(
    Array(5).fill(422),
  );
  expect(await gamble()).toBe(422);
  expect(credits()).toBe(50_000);
});

it("plays free games to their end, also after the game was loaded anew", async () => {
  const { ask, credits, spin } = await enterGame();
  draws.push(...THREE_STARS);
  await spin(50);
  draws.push(...NOTHING);
  // The 500 is not taken, since a free game is played with the bet of 50 that won it.
  expect(await spin(500)).toMatchObject({ free_games: { played: 1, won: 10 } });
  expect(await ask("")).toMatchObject({ balance: 49_950, free_games: { played: 1, won: 10 }, step: 2 });
  for (let left = 9; left > 0; left--) await spin(500);
  expect(credits()).toBe(49_950);
  // The stars have paid 100, and each of the nine wins counts three times.
  expect(await ask("/collect", {})).toEqual({ balance: 49_950 + 100 + 9 * 3 * 580 });
  // The free games are over, so this bet counts: 65,710 less 500.
  expect(await spin(500)).toMatchObject({ balance: 65_210 });
});

it("plays the free games that are left for a player who leaves, and pays them", async () => {
  const { ask, credits, spin } = await enterGame();
  draws.push(...THREE_STARS);
  await spin(50);
  // This is the first of the ten free games; ending the session plays the other nine.
  await spin(50);
  await ask("/end", {});
  expect(credits()).toBe(49_950 + 100 + 10 * 3 * 580);
});

it("lets a win be doubled five times, or lost", async () => {
  const { ask, spin, gamble } = await enterGame();
  await spin(50);
  draws.push(1, 1, 1, 1, 1);
  for (const doublings of [1, 2, 3, 4, 5]) {
    expect(await gamble()).toMatchObject({ win: 580 * 2 ** doublings, is_last_step: doublings === 5 });
  }
  expect(await gamble()).toBe(422);
  expect(await ask("/collect", {})).toEqual({ balance: 49_950 + 580 * 32 });
  // A new paid spin sets the doublings back to none, so gambling is allowed again.
  await spin(50);
  draws.push(0);
  expect(await gamble()).toMatchObject({ win: 0 });
});
