/** What the player has comes in answers, by pushed events and from the running game: one may overtake another. */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { createAppStore } from "#app/store/store.ts";
import { selectBonusEntities } from "#bonuses/bonuses-state.ts";
import { fetchBonuses } from "#bonuses/bonuses-thunks.ts";
import { path, sendRequest } from "#core/api/request.ts";
import { createBalanceAction } from "#core/state/balance-action.ts";
import { isRecordOf } from "#core/utils/shapes.ts";
import { wrapperGameBeforeSpin, wrapperSpin } from "#game/bridge/wrapper-actions.ts";
import { creditsMiddleware } from "#profile/credits-middleware.ts";
import { currentUserCreditUpdate } from "#profile/current-user-actions.ts";
import { selectCurrentUser } from "#profile/current-user-state.ts";
import { selectLevel } from "#profile/level-state.ts";
import { catchUpWithLevel, fetchLevel } from "#profile/level-thunks.ts";
import type { UserBalances } from "#profile/player-records.ts";
import { profileReactions } from "#profile/profile-realtime.ts";

/**
 * An action of these tests alone, for any answer that brings the player's balances along.
 */
const bought = createBalanceAction<{ user: UserBalances }>("SOMETHING_BOUGHT");

/** The same numbers for the same seed, from 0 to 1. */
const chanceOf = (seed: number) => {
  // The seed mustn't be 0, or every number would be 0. From 1 on, neither 0 nor 1 itself ever
  // comes out, so a list's length times a chance, rounded down, is always a valid index. The
  // products stay far below 2 ** 53 and are therefore exact.
  let last = seed;
  return () => {
    last = (last * 48_271) % 2_147_483_647;
    return last / 2_147_483_647;
  };
};

beforeEach(() => {
  vi.useFakeTimers();
  // The stubbed `fetch` cuts this address off again to see what is asked for, so the two have to
  // match.
  vi.stubEnv("VITE_SERVER_ADDRESS", "https://server");
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const pause = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));

/** A server with one player, whose words are on their way for as long as `delay` gives. */
function enter(delay: () => number, tellsTime = true) {
  // What the server holds to be true. It's changed in place and compared with `shown` in the end,
  // so both need the same four keys.
  const world = { credits: 1000, tickets: 10, level: 3, xp: 50 };
  const asked: string[] = [];
  const { dispatch, getState } = createAppStore([creditsMiddleware]);

  /** Pushed events keep their order. */
  let line: Promise<unknown> = Promise.resolve();
  function push(event: string, payload?: object) {
    // The way begins at once, but the event is handled only after the one before. If the first
    // takes 300 ms and a second, pushed at the same time, 100 ms, both arrive after 300 ms and in
    // order.
    const arrival = pause(delay());
    line = line.then(() => arrival).then(() => profileReactions[event]?.react(dispatch, payload));
  }
  // The push carries the new balance, not the difference. `credits` is fixed at this moment, even
  // if more is earned while it's under way.
  const earn = (credits: number) => {
    world.credits += credits;
    push("credits", { credits: world.credits });
  };
  // Functions, so that each answer is made only when its request has reached the server. Tests may
  // replace one in between.
  const answers: Record<string, () => object> = {
    bonuses: () => ({ bonuses: [], user: world }),
    level: () => ({ level: { index: world.level }, experience: { level_xp: world.xp } }),
    // Nothing is pushed here: the app learns of the credits from the answer alone, or by asking
    // again.
    buy() {
      world.credits += 50_000;
      return { user: world };
    },
    // The credits are told twice, by push and in the answer, and either may come first. The
    // tickets are only in the answer.
    collect() {
      world.tickets += 2;
      earn(3000);
      return { user: world };
    },
    unlock() {
      world.tickets -= 1;
      return { user: world };
    },
  };
  vi.stubGlobal("fetch", async (address: string) => {
    const what = address.replace("https://server/v2/", "");
    asked.push(what);
    await pause(delay());
    // The body is written between the two ways. It holds the world as it was when the request
    // arrived, and whatever happens on the way back makes it old news.
    const body = JSON.stringify(answers[what]?.() ?? {});
    await pause(delay());
    return new Response(body, { headers: tellsTime ? { "X-Server-Time": "1900000000000" } : {} });
  });

  const change = async (what: "buy" | "collect" | "unlock") =>
    void dispatch(
      bought(await sendRequest("POST", path`v2/${what}`, {}, { user: isRecordOf<UserBalances> })),
    );
  /** The game asks the server, and tells the app what it hears. */
  async function play(credits: number) {
    await pause(delay());
    earn(credits);
    // A copy of the balance at this moment. By the time the game passes it on, the server may have
    // pushed a newer one.
    const told = { credits: world.credits };
    await pause(delay());
    dispatch(currentUserCreditUpdate(told));
  }
  let isSpinning = false;
  async function spin(win = 0) {
    // One spin at a time: a call during another does nothing, so the world isn't charged for it
    // either.
    if (isSpinning) return;
    isSpinning = true;
    dispatch(wrapperSpin({ totalBet: 10 }));
    // From 50 the experience goes to 80, then with a level-up to 10, then 40, 70 and 0 with the
    // next level. The new level itself isn't in the push, only the fact that there is one.
    const isLevelUp = world.xp >= 70;
    world.xp += isLevelUp ? -70 : 30;
    push("experience_updated", { data: { xp: world.xp } });
    if (isLevelUp) {
      world.level += 1;
      push("level_up");
    }
    await play(-10);
    await pause(2000);
    if (win) await play(win);
    // The game reports the balance that the app shows, not the one of the server, so this mustn't
    // pass for news.
    dispatch(wrapperGameBeforeSpin({ balance: selectCurrentUser(getState()).credits }));
    isSpinning = false;
  }
  const shown = () => {
    const { credits, tickets, levelId: level } = selectCurrentUser(getState());
    return { credits, tickets, level, xp: selectLevel(getState()).levelXp };
  };
  const logIn = () => Promise.all([dispatch(fetchBonuses()), dispatch(fetchLevel())]);
  const offers = () => selectBonusEntities(getState()).count(({ claimState }) => claimState === "CLAIMABLE");
  return { world, answers, asked, dispatch, earn, change, spin, shown, offers, logIn };
}

it.each([true, false])(
  "ends with what the server has, whatever overtakes what and however the clock jumps (the server tells its time: %s)",
  async (tellsTime) => {
    for (let seed = 1; seed <= 200; seed++) {
      const chance = chanceOf(seed);
      // The third power makes short ways common and long ones rare: a chance of 0.5 gives 625 ms,
      // one of 0.9 gives 3645 ms. A few answers are thus overtaken by many others.
      const { world, dispatch, earn, change, spin, shown, logIn } = enter(
        () => 5000 * chance() ** 3,
        tellsTime,
      );
      // The last deed moves the clock by up to an hour either way. That changes the date but fires
      // no timers, so the delays go on as before.
      const deeds = [
        () => spin(),
        () => spin(25),
        () => spin(25),
        () => change("buy"),
        () => change("collect"),
        () => change("unlock"),
        () => earn(7),
        () => dispatch(fetchBonuses()),
        () => dispatch(catchUpWithLevel()),
        () => vi.setSystemTime(Date.now() + 7_200_000 * (chance() - 0.5)),
      ];
      // Not awaited: the time stands still until it's advanced below, so waiting here would never
      // end.
      logIn();
      // The count needn't be whole: 7.5 makes eight rounds, and there are 4 to 12 in all. The
      // deeds fall between 20 and 40 seconds, which leaves the login time to be answered and at
      // least 80 seconds to settle.
      for (let count = 3 + 9 * chance(); count > 0; count--) {
        setTimeout(() => deeds[Math.floor(deeds.length * chance())]?.(), 20_000 + 20_000 * chance());
      }
      await vi.advanceTimersByTimeAsync(120_000);
      // The seed is named because it alone decides the whole course, so a failure can be repeated
      // with it.
      expect(shown(), `seed ${seed}`).toEqual(world);
    }
  },
);

const playForAWhile = async ({ spin }: ReturnType<typeof enter>, pauseMs: number) => {
  for (const win of [0, 25, 0, 0, 25]) {
    // Not awaited either, since the spin goes on only while the next line advances the time.
    spin(win);
    await vi.advanceTimersByTimeAsync(pauseMs);
  }
};

it("asks for nothing while the player only spins, and once after what was bought meanwhile", async () => {
  const player = enter(() => 100);
  const { asked, change, logIn } = player;
  const spinForAWhile = () => playForAWhile(player, 10_000);
  logIn();
  await spinForAWhile();
  // Emptied in place, because the stubbed `fetch` goes on writing to this very array.
  asked.length = 0;
  await spinForAWhile();
  expect(asked.filter((what) => what === "bonuses")).toEqual([]);
  change("buy");
  await spinForAWhile();
  expect(asked.filter((what) => what === "bonuses")).toEqual(["bonuses"]);
});

it("takes an older word of the game for no news, though the server had pushed a newer one", async () => {
  const { dispatch, earn, shown, logIn } = enter(() => 100);
  logIn();
  await vi.advanceTimersByTimeAsync(10_000);
  earn(500);
  await vi.advanceTimersByTimeAsync(1000);
  // The push has already brought 1500, and now the game comes with the 1000 from before. The 1500
  // has to stay, or come back.
  dispatch(currentUserCreditUpdate({ credits: 1000 }));
  await vi.advanceTimersByTimeAsync(10_000);
  expect(shown().credits).toBe(1500);
});

it("asks once, too, where the server tells only what has changed", async () => {
  const { answers, asked, change } = enter(() => 100);
  // With no balances in the answer, the app can't see its own numbers confirmed, and mustn't ask
  // again for that reason.
  answers.bonuses = () => ({ bonuses: [], user: {} });
  change("buy");
  await vi.advanceTimersByTimeAsync(60_000);
  expect(asked).toEqual(["buy", "bonuses"]);
});

it("doesn't ask over and over while somebody plays by itself on a slow line", async () => {
  const player = enter(() => 500);
  player.logIn();
  await vi.advanceTimersByTimeAsync(20_000);
  player.asked.length = 0;
  player.change("buy");
  // Three rounds of five spins, 4 seconds each, make a minute in which the balance hardly rests.
  for (let minute = 0; minute < 3; minute++) await playForAWhile(player, 4000);
  expect(player.asked.filter((what) => what === "bonuses").length).toBeLessThan(3);
  await vi.advanceTimersByTimeAsync(20_000);
  expect(player.shown()).toEqual(player.world);
});

it("offers no gift any more that the server has paid unheard", async () => {
  const { world, answers, earn, offers, logIn } = enter(() => 100);
  answers.bonuses = () => ({ bonuses: [{ id: 5, type: "compensation", credits: 7 }], user: world });
  logIn();
  await vi.advanceTimersByTimeAsync(10_000);
  expect(offers()).toBe(1);
  answers.bonuses = () => ({ bonuses: [], user: world });
  // Only the credits are pushed, with no word of the gift. The test doesn't fetch the bonuses
  // itself, so the app has to ask again of its own accord to see that the gift is gone.
  earn(7);
  await vi.advanceTimersByTimeAsync(10_000);
  expect(offers()).toBe(0);
});
