// @vitest-environment jsdom

import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { persistenceMiddleware, restoreStoredState } from "#app/lists/stored-values.ts";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { chances } from "#assets/pictures/drawing/random.ts";
import { someTimedBonus, withBonuses } from "#bonuses/bonus-fixture.ts";
import { arcadeRoomOf, withArcadeRoom } from "#competitions/arcade-room/arcade-room-fixture.ts";
import { formatYearMonthDay } from "#core/i18n/formats.ts";
import { settingsFixture } from "#core/settings/settings-fixture.ts";
import { mapApiSettings } from "#core/settings/settings-records.ts";
import type { RootState } from "#core/store/root-state.ts";
import { wrapperBonusGameWon } from "#game/bridge/wrapper-actions.ts";
import { GamePlayActions } from "#game/session/game-play-actions.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { withPlayer } from "#ui-kit/player-fixture.ts";
import { unlockedGame } from "./game-outro-actions.ts";
import { GameOutroBoxActions } from "./game-outro-box-thunks.ts";
import type { GameOutroBoxType } from "./game-outro-records.ts";
import { selectGameOutro } from "./game-outro-state.ts";
import { GameOutroThunks } from "./game-outro-thunks.ts";

type Change = (state: RootState) => RootState;

const DAY_MS = 86_400_000;
/**
 * Without a zone this is local time, as in the rules, which count a day from local midnight. At
 * noon, today's age is half a day and rounds down to 0.
 */
const NOW = new Date("2027-03-01T12:00:00").getTime();
const daysAgo = (days: number) => NOW - days * DAY_MS;
const same: Change = (state) => state;

beforeEach(() => {
  // Pacing is stored here, so it would leak into the next test. Within one test it stays, which is
  // what makes a second startApp a restart.
  localStorage.clear();
  // The rules, the skip date and the wait after a film go by this clock, so a test can pass days
  // or seconds at once.
  vi.useFakeTimers({ now: NOW });
});
afterEach(() => void vi.useRealTimers());

/** A guest of some experience on a phone that can do everything. Outros are paced as the local server has it. */
const atHome: Change = (state) => {
  const { application, ...settings } = mapApiSettings(settingsFixture, "development");
  // Level 11 is just past the tutorial, so NOTIFICATION_TUTORIAL stays out of the way unless a
  // test lowers the level.
  return state
    .update("system", (system) => ({
      ...system,
      platform: "development" as const,
      appVersion: "4.4.0",
      capabilities: { remoteNotifications: true } as never,
    }))
    .set("settings", {
      ...settings,
      application: {
        ...application,
        gameOutroMiscDelay: 2,
        gameOutroMiscInterval: 4,
        gameOutroPromotionDelay: 3,
        gameOutroPromotionInterval: 3,
        gameOutroVideoAdsMinGamingDays: 3,
        gameOutroVideoAdsPastDays: 7,
        rateMeReminderLoginDays: 5,
      },
    })
    .set("session", { levelId: 11 })
    .update("profiles", (profiles) => ({ ...profiles, areKnown: true }));
};
const withPromotion: Change = (state) =>
  state.set("shopPromotion", { current: { id: 1, key: "golden_autumn", type: "credits" } });

/**
 * The stored state is restored before the test's change is made. The other way round,
 * gameOutroRestore would overwrite what the test has set for the outro.
 */
function startApp(change: Change = same) {
  const { store, changeState } = createFreeStore(atHome, [persistenceMiddleware]);
  store.dispatch(restoreStoredState("beforeFirstScreen"));
  changeState(change);
  // The 1000 credits are what the player starts the game with, and the rating rule compares the
  // later credits with them.
  const enter = (gameId = 2, credits = 1000) =>
    store.dispatch(
      GamePlayActions.enter({
        gameId,
        credits,
        gameStartOrigin: "lobby",
        gameVersionId: 1,
        highrollerLevel: 0,
        dateString: formatYearMonthDay(new Date()),
      }),
    );
  /** Gives what the player is offered. */
  const leave = (gameId = 2, isSuppressed = false) => {
    // The outro is shown while the game is still embedded, as it is when a player leaves. After
    // leaveSuccess, show would find no room for a box.
    store.dispatch(GameOutroThunks.show(gameId, isSuppressed));
    const boxType = selectGameOutro(store.getState()).get("boxType");
    store.dispatch(GamePlayActions.leaveSuccess({ gameId }));
    return boxType;
  };
  return { ...store, changeState, enter, leave };
}

/**
 * Outros are numbered from 1, so index 2 is the third.
 */
const numbersOf = (boxes: readonly unknown[], ...types: GameOutroBoxType[]) =>
  boxes.flatMap((box, index) => (types.some((type) => type === box) ? [index + 1] : []));

it("paces fifty outros, also across a restart", () => {
  const boxes: unknown[] = [];
  // The second run begins with a new store and has only localStorage to go by. The numbers below
  // run on past 25 as if nothing had happened.
  for (let run = 0; run < 2; run++) {
    const { enter, leave } = startApp(withPromotion);
    for (let game = 0; game < 25; game++) {
      enter();
      boxes.push(leave());
    }
  }
  // The first outro finds the count at 0, so the delay of 3 is reached at the fourth. From there
  // an interval of 3 gives 4, 7, 10 and so on up to 49.
  const everyThird = Array.from({ length: 16 }, (_, index) => 4 + 3 * index);
  expect(numbersOf(boxes, "SHOP_PROMOTION")).toEqual(everyThird);
  // Every fourth, and one later where the promotion has taken the place.
  expect(numbersOf(boxes, "LOGIN")).toEqual([3, 17, 30, 44]);
  // LOGIN at 3 leaves the count at 3, and the interval of 4 is over at outro 7. The promotion has
  // that one, so NOTIFICATION comes at 8. After NOTIFICATION_DAILY at 12 the round begins again
  // with LOGIN at 17, since a guest gets no TEAM_SUGGESTION.
  expect(numbersOf(boxes, "NOTIFICATION")).toEqual([8, 21, 35, 48]);
  expect(numbersOf(boxes, "NOTIFICATION_DAILY")).toEqual([12, 26, 39]);
  // The 16 are the promotions and the 11 are the boxes that take turns: 4, 4 and 3.
  expect(boxes.filter((box) => box === undefined)).toHaveLength(50 - 16 - 11);
});

it("has the right offer after fifty games of all sorts, and never the same twice in a row", () => {
  const chance = chances(7);
  // Five days of logging in and a film 30 days ago open the way for the rating and the video,
  // which the pacing test above leaves out.
  const { dispatch, enter, leave } = startApp((state) =>
    withBonuses(someTimedBonus)(withPromotion(state))
      .update("videoAds", (videoAds) => ({ ...videoAds, lastSeenDate: daysAgo(30) }))
      .update("rateMeReminder", (reminder) => ({ ...reminder, loggedInDaysCount: 5 })),
  );
  const outros = Array.from({ length: 50 }, () => {
    vi.advanceTimersByTime(DAY_MS * chance());
    const gameId = 1 + Math.floor(12 * chance());
    enter(gameId);
    const hasUnlocked = chance() < 0.15;
    // This has to follow enter, which clears the unlocked game.
    if (hasUnlocked) dispatch(unlockedGame({ unlockedGameId: 20 }));
    if (chance() < 0.3) dispatch(wrapperBonusGameWon({ shouldPreserveControlsVisibility: false }));
    const box = leave(gameId);
    // Skipping stores the date from which the 15 days are counted. Without it, a happy player
    // could be asked again two outros later.
    if (box === "RATE_ME_REMINDER") dispatch(GameOutroBoxActions.skip(gameId));
    return { box, day: Date.now() / DAY_MS, hasUnlocked };
  });

  const boxes = outros.map(({ box }) => box);
  // Two outros in a row without an offer are fine, so undefined is left out.
  expect(boxes.filter((box, index) => box && box === boxes[index - 1])).toEqual([]);
  const afterUnlocking = outros.flatMap(({ hasUnlocked }, index) => (hasUnlocked ? [index + 1] : []));
  const unlocked = numbersOf(boxes, "UNLOCKED_GAME");
  // An unlocking has to be offered on the very next outro, unless the one before had the same box.
  // With unlockings in games 8 and 9, only outro 8 offers the game.
  expect(afterUnlocking.filter((number) => !unlocked.includes(number - 1))).toEqual(unlocked);

  // slice(1) shifts the list by one, so times[index] is the time before. For 4, 7 and 13 the gaps
  // are 3 and 6, which gives 3. Fewer than two times give Infinity.
  const shortestPause = (times: readonly number[]) =>
    Math.min(...times.slice(1).map((time, index) => time - (times[index] ?? 0)));
  const daysOf = (type: GameOutroBoxType) => outros.filter(({ box }) => box === type).map(({ day }) => day);
  // The exact numbers show that the boxes come no sooner than the interval and also as soon as it
  // allows.
  expect(shortestPause(numbersOf(boxes, "SHOP_PROMOTION"))).toBe(3);
  expect(shortestPause(numbersOf(boxes, "LOGIN", "NOTIFICATION", "NOTIFICATION_DAILY"))).toBe(4);
  // These are days with fractions. The rule rounds down, so a pause it lets through is at least 7
  // full days long.
  expect(shortestPause(daysOf("VIDEO_ADS"))).toBeGreaterThanOrEqual(7);
  expect(shortestPause(daysOf("RATE_ME_REMINDER"))).toBeGreaterThanOrEqual(15);
});

// Unless a row says otherwise, the player has gone from 1000 to 1201 credits and played on one
// day. The limit is 1.2 times 1000, so 1200 is not enough.
it.each<{ player: string; reminder?: object; credits?: number; days?: number; isAsked?: true }>([
  { player: "has become richer", isAsked: true },
  { player: "has become hardly richer", credits: 1200 },
  { player: "has lost, but plays the game day after day", credits: 0, days: 5, isAsked: true },
  { player: "has lost, and took up the game lately", credits: 0, days: 4 },
  { player: "hasn't come often enough", reminder: { loggedInDaysCount: 4 } },
  { player: "has rated this version", reminder: { rateMeVersion: "4.4.0" } },
  { player: "has rated an earlier version", reminder: { rateMeVersion: "4.3.9" }, isAsked: true },
  { player: "said no 14 days ago", reminder: { skippedDate: daysAgo(14.9) } },
  { player: "said no 15 days ago", reminder: { skippedDate: daysAgo(15) }, isAsked: true },
])(
  "asks for a rating only a happy player who hasn't answered lately: $player",
  ({ reminder, credits = 1201, days = 1, isAsked }) => {
    const { enter, leave } = startApp((state) =>
      withPlayer({ credits })(state).update("rateMeReminder", (before) => ({
        ...before,
        loggedInDaysCount: 5,
        ...reminder,
      })),
    );
    // The loop plays on the days before and the enter after it plays today, so 5 days mean four
    // rounds and one more.
    for (let day = 1; day < days; day++) {
      enter();
      vi.advanceTimersByTime(DAY_MS);
    }
    enter();
    expect(leave() === "RATE_ME_REMINDER").toBe(!!isAsked);
  },
);

// A row changes one thing about a player who is offered the film: the last one was 10 days ago, no
// offer has been made, and there were games on 3 days. The settings ask for 7 days of pause and 3
// days of play.
it.each<{ player: string; film?: number; box?: number; days?: number; isOffered?: true }>([
  { player: "watched a film a week ago", isOffered: true },
  { player: "watched one six days ago", film: 6 },
  { player: "was offered one six days ago", box: 6 },
  { player: "has hardly played since", days: 2 },
])(
  "offers a film to those who like them, now and then: $player",
  ({ film = 10, box, days = 3, isOffered }) => {
    const { enter, leave, changeState } = startApp(withBonuses(someTimedBonus));
    for (let day = 1; day < days; day++) {
      enter();
      vi.advanceTimersByTime(DAY_MS);
    }
    enter();
    const ago = (count: number) => Date.now() - count * DAY_MS;
    // The dates are set only now that the clock has moved on, so that they lie the given number of
    // days before the outro itself.
    changeState((state) =>
      state
        .update("videoAds", (videoAds) => ({ ...videoAds, lastSeenDate: ago(film) }))
        .update("gameOutro", (outro) => outro.set("videoAdsBoxLastSeenDate", box && ago(box))),
    );
    expect(leave() === "VIDEO_ADS").toBe(!!isOffered);
  },
);

// The second outro stays empty because the same box can't follow itself and the boxes that take
// turns aren't due at count 1. At the third they are due, but the tutorial goes first.
it("asks a beginner for notifications every other time, and nobody who has had trouble", () => {
  const { enter, leave, changeState } = startApp();
  // Level 10 still belongs to the tutorial.
  changeState((state) => state.set("session", { levelId: 10 }));
  const boxes = [false, false, false, true, false].map((isSuppressed) => {
    enter();
    return leave(2, isSuppressed);
  });
  expect(boxes).toEqual([
    "NOTIFICATION_TUTORIAL",
    undefined,
    "NOTIFICATION_TUTORIAL",
    undefined,
    "NOTIFICATION_TUTORIAL",
  ]);
});

it.each([
  { submitted: 100, box: "ARCADE_ROOM" },
  { submitted: 300, box: undefined },
])(
  "reminds of arcade points only while some can be submitted: $submitted of 300 are",
  ({ submitted, box }) => {
    const { enter, leave, changeState } = startApp();
    // The player has 300 points in room 2. Once 300 are submitted the rule finds none left, and
    // nothing else is due on a first outro.
    const submissions = new Map([[2, [{ id: 1, arcadeRoomId: 2, arcadePoints: submitted }]]]);
    changeState(withArcadeRoom(arcadeRoomOf(2), { points: new Map([[2, 300]]), submissions }));
    enter();
    expect(leave()).toBe(box);
  },
);

it("leads to the bonus after a film, but not whoever has gone on meanwhile", async () => {
  const { dispatch, enter, getState } = startApp();
  const bonusAfter = async (goOn: () => void) => {
    enter();
    dispatch(GameOutroThunks.show(2, false));
    dispatch(GamePlayActions.leaveSuccess({ gameId: 2 }));
    // This isn't awaited, because it waits on the fake clock, which only moves further down.
    dispatch(GameOutroBoxActions.showVideoAd(2));
    goOn();
    // The async variant also lets promises settle, so the thunk gets past its wait and opens the
    // overlay before the check.
    await vi.advanceTimersByTimeAsync(5000);
    return selectUi(getState())
      .get("overlays")
      .some(({ type }) => type === "timed-bonus");
  };
  // This case goes first, as both use one store and the bonus opened by the other would still be
  // there.
  expect(await bonusAfter(() => dispatch(GameOutroThunks.hide(2)))).toBe(false);
  expect(await bonusAfter(() => {})).toBe(true);
});
